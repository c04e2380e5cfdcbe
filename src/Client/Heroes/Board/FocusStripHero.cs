using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A hero in the strip beside the <see cref="CharacterBoard"/>, from whom the left arrow leads to what the open page is for.</summary>
public sealed class FocusStripHero : FocusScrollViewButton
{
    public override FocusItem? Search(Vector3 dir, List<FocusItem> list)
    {
        var page = CharacterBoard.instance!.GoPages.Find(page => page.Active);
        return dir.X < 0 && page && FocusManager.Best(list.FindAll(item => item.Place.IsBelow(page.Place))) is var best && best && FirstChoice.Of(best) > FirstChoice.Worth.Plain
            ? best
            : base.Search(dir, list);
    }
}
