using Server.Game;

namespace Server.Modules;

// The table RewardBox names what a box may hold. How many of each is decided here.
sealed partial class BagModule
{
    const int EquipmentClass = 5;
    const int InlayGemKind = 606;
    const int SkillFragmentKind = 801;

    public object?[] UseRewardBox(int item, int amount) => OpenBoxes(item, amount, ItemKind.RewardBox);
    public object?[] UseSilkBag(int item, int amount) => OpenBoxes(item, amount, ItemKind.SilkBag);

    public object?[] UseEquipBox(int item, int amount)
    {
        var contents = Pieces(Spend(item, amount, ItemKind.EquipmentBox));
        return [GivePieces(Chance.GetItems(contents, amount))];
    }

    public object?[] UseDefinedEquipBox(int item, int amount)
    {
        var contents = Pieces(Spend(item, amount, ItemKind.SetEquipmentBox));
        return [GivePieces([.. Enumerable.Repeat(contents, amount).SelectMany(set => set)]), Changes()];
    }

    object?[] OpenBoxes(int item, int amount, ItemKind kind)
    {
        var box = Spend(item, amount, kind);
        List<Pair> found =
        [
            .. Enumerable.Range(0, amount).SelectMany(_ => Roll(box))
                .GroupBy(pair => pair.Item, (id, pairs) => new Pair(id, pairs.Sum(pair => pair.Amount))),
        ];
        foreach (var pair in found)
            GiveWhatFits(pair);
        return [found, Changes(), Overflow, Amount(item)];
    }

    Row[] Contents(Row box) => [.. Tables["RewardBox"].Where(row => row.ID == box.ID).Select(row => Tables["Item"].Find(row.Int("ItemID"))!)];

    /// <summary>The pieces in a box of equipment, made for the highest hero of the campaign team.</summary>
    int[] Pieces(Row box)
    {
        var level = TeamHeroes.Select(hero => hero["Level"].Int()).DefaultIfEmpty(Me.Level).Max();
        return [.. Contents(box).Select(piece => Equipment.ItemFor(level, piece.ID))];
    }

    /// <summary>A box of gems holds one of them; any other box holds two different things.</summary>
    IEnumerable<Pair> Roll(Row box)
    {
        var contents = Contents(box);
        var wanted = contents[0].Int("ItemType") switch
        {
            SkillFragmentKind => FragmentsOfTeam(),
            (int)ItemKind.SpiritStone => StonesOfTeam(),
            _ => [],
        };
        if (wanted.Length > 0)
            contents = wanted;
        Chance.Shuffle(contents);
        return contents.Take(contents[0].Int("ItemType") == InlayGemKind ? 1 : 2).Select(item => new Pair(item.ID, AmountIn(box, item)));
    }

    IEnumerable<JsonObject> TeamHeroes => Me.Team.Where(hero => hero is not null).Select(hero => Me.Hero(hero.Int()));

    /// <summary>The stones that the campaign team's heroes need for this rating and the next one.</summary>
    Row[] StonesOfTeam()
    {
        const int slots = 6;
        var ratings = TeamHeroes.Select(hero => hero["Rating"].Int()).SelectMany(rating => (int[])[rating, rating + 1]).ToHashSet();
        var suits = Tables["HeroRatingSuit"].Where(suit => ratings.Contains(suit.Int("Rating")));
        var stones = suits.SelectMany(suit => Enumerable.Range(1, slots).Select(slot => suit.Int($"SpiritStone{slot}_ID")));
        return [.. stones.Distinct().Select(stone => Tables["Item"].Find(stone)!)];
    }

    /// <summary>The fragments that raise the skills of the campaign team.</summary>
    Row[] FragmentsOfTeam()
    {
        var skills = TeamHeroes.SelectMany(hero => hero.List("Skill")).Select(skill => skill.At(0).Int()).ToHashSet();
        var grades = Tables["HeroSkill"].Where(row => skills.Contains(row.ID) && row.Int("UpRatingNeedAmount") > 0);
        return [.. grades.Select(row => row.Int("UpRatingNeedItem")).Distinct().Select(item => Tables["Item"].Find(item)!)];
    }

    static int AmountIn(Row box, Row item) => item.Int("ItemType") switch
    {
        (int)ItemKind.Gold => 2000 * box.Int("Grade"),
        InlayGemKind => 1,
        SkillFragmentKind => 10,
        _ => Math.Max(1, 1 + box.Int("Grade") - item.Int("Grade")),
    };

    /// <summary>Returns the new pieces as replies list them. The client takes the boxes off itself, so that change is dropped.</summary>
    List<object?> GivePieces(int[] pieces)
    {
        if (Me.FreeRooms(EquipmentClass) < pieces.Length)
            Fail(BagCode.NoEquipmentRoom);
        DropChanges();
        foreach (var piece in pieces)
            Give(piece, 1);
        return [.. Changes().Cast<object?[]>().SelectMany(entry => (List<object?>)entry[2]!)];
    }
}
