namespace GameUI;

/// <summary>Covers the loading background with the picture of a random activity that has one.</summary>
public sealed class LoadingImage : Component
{
    public RawImage imgLoading;

    protected override void OnEnabled()
    {
        imgLoading.Object.Active = false;
        if (!Client.IsInited || Client.Activity.GetActivityList(ActivityType.Loading) is not { Count: > 0 } activities)
            return;
        var picture = activities[RandomStream.Looks.Range(0, activities.Count)].LoadingPic;
        imgLoading.Texture = picture.Pic;
        imgLoading.Object.Active = picture.Pic;

        // A picture that is not here yet is fetched for the next time.
        picture.LoadAsync();
    }
}
