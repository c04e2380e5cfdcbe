/*
 * Sets the motion page going once, at its start: stars, a sliding bar, two lists, and a ring of
 * hero cards cloned from a template. Afterwards only the tabs come back here, through Choose.
 */
namespace GameUI;

/// <summary>Starts the animations on the gallery's motion page.</summary>
public sealed class GalleryMotion : Component
{
    const float Radius = 330;

    public List<string> Heroes = [];
    public GalleryCard Card;
    public Place Ring;
    public RuneButton Stars;
    public CommonSlideBar Bar;
    public LoopListContent Tabs, Tags;

    protected override void OnStarted()
    {
        Stars.SetStarLayout(3);
        Bar.SetTarget(.8f, 2);
        Tabs.setData(new List<string> { "全部", "法宝", "丹药", "材料" }, () => Choose(0));
        Tags.setData(new List<string> { "人", "仙", "妖", "魔", "鬼" });

        var cards = new List<GalleryCard>();
        for (var i = 0; i < Heroes.Count; i++)
        {
            var card = Card.Object.Clone(Ring).Get<GalleryCard>()!;
            // The first card stands at (0, 0, -330), and the others follow at equal angles; of
            // four, the second is at (330, 0, 0).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Heroes.Count);
            card.Place.LocalPosition = new(sin * Radius, 0, -cos * Radius);
            card.Portrait.Sprite = Sprite.Find($"Icon_Hero_{Heroes[i]}");
            card.Center = Ring;
            card.Init();
            cards.Add(card);
        }
        // Links wait until all cards exist; the remainder leads the last card back to the first.
        for (var i = 0; i < cards.Count; i++)
            cards[i].nextItem = cards[(i + 1) % cards.Count];
    }

    /// <summary>
    /// A tapped tab selects only itself, so this goes over all of them to clear the previous one.
    /// </summary>
    void Choose(int index)
    {
        foreach (var tab in Tabs.Object.GetAllBelow<CommonTabItem>())
        {
            tab.SetSelect(tab.itemIndex == index);
            tab.OnClick = Choose;
        }
    }
}
