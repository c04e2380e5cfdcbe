/*
 * Describes one chest of the month and claims it from the server. Its state is not stored here but
 * worked out from the module's SignInCount and RewardedPackages, so it follows changes to either.
 */
namespace GameClient;

/// <summary>A chest that opens after a number of signed days in the month.</summary>
public sealed class SignInRewardData
{
    public readonly int NeedDay;
    public readonly int SpriteID;
    public readonly List<ItemAmount> RewardItems;

    public SignInRewardData(JArray json)
    {
        NeedDay = json[0].AsInt();
        SpriteID = json[1].AsInt();
        // Entries whose first value is 0 are dropped, and ToJson therefore doesn't write them
        // back.
        RewardItems = [.. json[2].AsArray().Where(item => item[0].AsInt() != 0).Select(item => new ItemAmount(item.AsArray()))];
        foreach (var item in RewardItems)
            item.Data.GetWayInfo.DroppedInSignIn = true;
    }

    public string SpriteNormal => $"Icon_UI_Chest_Normal_{SpriteID}";
    public string SpriteOpen => $"Icon_UI_Chest_Open_{SpriteID}";
    public bool CanGetReward => State == RewardState.Completed;

    /// <summary>
    /// With NeedDay 7, a count of 6 gives Doing and a count of 7 gives Completed, until
    /// RewardedPackages holds true for 7. A missing entry counts as not taken.
    /// </summary>
    public RewardState State =>
        Client.SignIn.SignInCount < NeedDay ? RewardState.Doing
        : Client.SignIn.RewardedPackages.GetValueOrDefault(NeedDay) ? RewardState.Rewarded
        : RewardState.Completed;

    public JArray ToJson() => [NeedDay, SpriteID, JArray.From(RewardItems, item => item.ToArray())];

    /// <param name="onDone">Called only on success.</param>
    public void GetSignInReward(Action<bool, List<RewardItemInfo>>? onDone) => Client.DataPack.Request("SignIn", "GetSignInReward", [NeedDay], reply =>
    {
        // Marked before onDone runs, so that a chest redrawn there already finds itself Rewarded.
        Client.SignIn.RewardedPackages[NeedDay] = true;
        var rewards = RewardItems.ConvertAll(item => new RewardItemInfo(item));
        Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
        onDone?.Invoke(true, rewards);
    });
}
