namespace GameUI;

/// <summary>A bar of the signed days, with each chest at the count that opens it.</summary>
public sealed class SignInReward : Component
{
    public Slider sliProgress;

    /// <summary>As wide as the bar, with its pivot at the left end.</summary>
    public SceneObject rectParent;
    public SignInRewardItem RewardItem;

    readonly List<SignInRewardItem> goList = [];

    public void UpdateInfo()
    {
        if (Client.SignIn.ContinuedRewardList is not { Count: > 0 } rewardItems)
            return;
        float maxScore = Math.Max(rewardItems.Keys[^1], 1);
        var width = ((RectPlace)rectParent.Place).Width;
        sliProgress.Value = Client.SignIn.SignInCount / maxScore;
        while (goList.Count < rewardItems.Count)
            goList.Add(UI.CopyInstance(rectParent.Place, RewardItem.Object).Get<SignInRewardItem>()!);
        for (var i = 0; i < goList.Count; i++)
        {
            goList[i].Object.Active = i < rewardItems.Count;
            if (i >= rewardItems.Count)
                continue;
            goList[i].Place.LocalPosition = new(rewardItems.Keys[i] / maxScore * width, 0, 0);
            goList[i].SetData(rewardItems.Values[i]);
        }
    }
}
