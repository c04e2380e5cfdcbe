/*
 * Holds one day's reward and works out from the sign-in module's flags what the player can still
 * do with that day. GetState makes the decision, and the two CanSignIn properties only group its
 * results. RemedySignIn makes up a missed day, and its rewards, like those of ModSignIn.SignIn, go
 * through Receive.
 */
namespace GameClient;

/// <summary>One day of the month's sign-in table.</summary>
public sealed class SignInData
{
    public readonly int Day;
    public readonly ItemAmount Reward;

    /// <summary>From this VIP level on the reward is paid twice; 0 means never.</summary>
    public readonly int VIP;

    /// <summary>Gems for signing this day late.</summary>
    public readonly int RemedyCost;

    public SignInData(JArray json)
    {
        Day = json[0].AsInt();
        Reward = new ItemAmount(json[1].AsInt(), json[2].AsInt());
        VIP = json[3].AsInt();
        RemedyCost = json[4].AsInt();
        Reward.Data.GetWayInfo.DroppedInSignIn = true;
    }

    static ModSignIn Module => Client.SignIn;

    public bool IsVipDouble => VIP != 0 && Client.Me.VIPLevel.Level >= VIP;
    /// <summary>
    /// Includes NeedVIP, where the normal reward is already taken and the VIP level is too low for
    /// the second. The red dot property leaves that state out, as there is nothing to claim.
    /// </summary>
    public bool CanSignIn => GetState() is SignInState.NeedVIP or SignInState.CanSign or SignInState.CanVipSignIn;
    public bool RedPointCanSignIn => GetState() is SignInState.CanSign or SignInState.CanVipSignIn;

    /// <summary>
    /// Keeps the order in which the constructor reads the values, so the cached table can be loaded
    /// again.
    /// </summary>
    public JArray ToJson() => [Day, Reward.Data.ID, Reward.Amount, VIP, RemedyCost];

    /// <summary>
    /// With today at 10, day 12 is NotToday. Day 7, if unsigned, is CanRemedySignIn only when it is
    /// the earliest gap and the module allows a remedy; otherwise it is NotToday as well.
    /// </summary>
    public SignInState GetState()
    {
        if (Day > Module.Today)
            return SignInState.NotToday;
        if (Day < Module.Today)
            return Module.SignedDays.ContainsKey(Day) ? SignInState.AlreadySignIn
                : Module.CanRemedySign(Day) ? SignInState.CanRemedySignIn
                : SignInState.NotToday;
        // The normal reward comes first; only after it does the VIP reward decide, and a day
        // without one is then finished.
        if (!Module.NormalSign)
            return SignInState.CanSign;
        if (VIP < 1 || Module.VIPSign)
            return SignInState.AlreadySignIn;
        return IsVipDouble ? SignInState.CanVipSignIn : SignInState.NeedVIP;
    }

    /// <param name="onDone">Called only on success, with the normal reward and the VIP reward, if there is one.</param>
    public void RemedySignIn(Action<bool, RewardItemInfo?, RewardItemInfo?>? onDone)
    {
        if (Day >= Module.Today || Module.LeftRemedyCount < 1)
            return;
        Client.DataPack.Request("SignIn", "RemedySignIn", [Module.Month, Day], reply =>
        {
            // The day must be entered before CalcLastSignDay, which takes the highest signed day.
            Module.SignedDays[Day] = true;
            Module.CalcLastSignDay();
            Module.SignInCount = reply[0].AsInt();
            Module.TotalSignInCount = reply[1].AsInt();
            Module.CurrentRemedyCount = reply[2].AsInt();
            Module.RemedySign = true;
            Client.Me.Gem.SetAmount(reply[3].AsInt(), null);
            // A late signing pays both rewards at once, so the VIP level alone decides about the
            // second.
            var (normal, vip) = Receive(reply[4].GetArray(), hasNormal: true, hasVip: IsVipDouble);
            onDone?.Invoke(true, normal, vip);
        });
    }

    /// <summary>Puts the day's rewards into the bag and announces the sign-in.</summary>
    internal (RewardItemInfo? Normal, RewardItemInfo? Vip) Receive(JArray? changes, bool hasNormal, bool hasVip)
    {
        // The VIP reward repeats the full amount: a reward of 50 gives two lines of 50.
        var normal = hasNormal ? new RewardItemInfo(Reward) : null;
        var vip = hasVip ? new RewardItemInfo(Reward) : null;
        Client.Bag.ApplyItemAmount(changes, Lines(normal, vip));
        Client.EventMgr.SendEvent(EventEnum.Player_SignIn, hasNormal, hasVip);
        return (normal, vip);
    }

    /// <summary>
    /// OfType drops the nulls, so a reward that was not given leaves no line.
    /// </summary>
    public static List<RewardItemInfo> Lines(params RewardItemInfo?[] rewards) => [.. rewards.OfType<RewardItemInfo>()];
}
