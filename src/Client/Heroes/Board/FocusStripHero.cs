using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// A hero in the strip beside the <see cref="CharacterBoard"/>, from whom the left arrow leads back to what the player has last pressed on
/// the open page, or to what the page is for.
/// </summary>
public sealed class FocusStripHero : FocusScrollViewButton
{
    static SceneObject? Page => CharacterBoard.instance!.GoPages.Find(page => page.Active);

    public override FocusItem Get(FocusDirType dir, List<FocusItem>? list)
    {
        if (Page is var page && page)
            Left = list?.FindAll(item => item.UsedAt > 0 && item.Place.IsBelow(page.Place)).MaxBy(static item => item.UsedAt);
        return base.Get(dir, list);
    }

    public override FocusItem? Search(Vector3 dir, List<FocusItem> list) =>
        dir.X < 0 && Page is var page && page && FocusManager.Best(list.FindAll(item => item.Place.IsBelow(page.Place))) is var best && best && FirstChoice.Of(best) > FirstChoice.Worth.Plain
            ? best
            : base.Search(dir, list);
}
