namespace GameClient;

public enum SignInState
{
    AlreadySignIn,

    /// <summary>Today is signed, and its second reward needs a higher VIP level.</summary>
    NeedVIP,
    CanSign,

    /// <summary>Today is signed, and its second reward can be taken.</summary>
    CanVipSignIn,

    /// <summary>A later day, or a missed one that can't be made up now.</summary>
    NotToday,
    CanRemedySignIn,
}
