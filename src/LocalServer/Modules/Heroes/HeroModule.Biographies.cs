/*
 * Unlocks one biography chapter of a hero against an item payment. The index counts only filled
 * chapter columns: if History2_ID were empty, index 1 would mean History3. It also selects the
 * flag in the hero's History list.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class HeroModule
{
    /// <summary>Returns [changes].</summary>
    public object?[] ActiveHistory(int hero, int index)
    {
        var owner = Me.Hero(hero);
        var kind = Tables["HeroData"].Find(Heroes.KindOf(hero))!;
        var column = FilledColumns(kind, "History").ElementAtOrDefault(index) ?? throw new Refusal(Code.BadRequest, $"no chapter {index}");
        var chapter = Tables["History"].Find(kind.Int(column + "_ID"))!;
        SetFlag(owner.List("History"), index, GrowthCode.ChapterUnlocked);
        Pay(chapter.Int("ItemID"), chapter.Int("ItemAmount"));
        return [Changes()];
    }
}
