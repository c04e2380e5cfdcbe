/*
 * Drives equipment through the client: reading a piece from its array, wearing, gems,
 * intensifying, smelting and the smithy pages. Piece builds one outside the account, which is
 * enough to test arithmetic and texts. Other tests act on what the account owns, where a command
 * takes effect once Serve has let the server answer, and AssertServerAgrees closes a chain of
 * commands by comparing the client with a fresh sign-in. A worn piece is addressed with index 0
 * and a loose one with its own index, so both sides have to number pieces alike.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class EquipmentTests : SignedInTest
{
    const int Ring = 91011;
    const int AttackGem = 60601;

    static ModEquip Equip => Client.Equip;
    static HeroInfo Lead => Client.Me.GetMyHero(8001001)!;

    /// <summary>A hero outside the campaign team who wears a full set.</summary>
    static HeroInfo Reserve => Client.Me.GetMyHero(8008001)!;

    /// <summary>
    /// The array is read by position: the kind first, the grade third, the intensify level fourth
    /// and the gems eighth, with -1 for a socket that is not open.
    /// </summary>
    static EquipInfo Piece(string array) => new(JArray.Parse(array));

    /// <summary>Every piece with its place, the rooms in use, and the items and battle powers that equipment changes.</summary>
    static List<string> Possessions() =>
    [
        .. Equip.GetEquipLVList(100).Select(piece => $"{piece.Hero?.Data.ID} {piece.ToArray()}").Order(),
        .. Client.Bag.Where(stack => stack.Amount > 0).Select(stack => $"{stack.Data.ID} x{stack.Amount}").Order(),
        .. Client.Me.GetMyHeros().Select(hero => $"{hero.Data.ID} {hero.BattlePoint}").Order(),
        $"rooms {Client.Bag.GetBagInfoByType(ItemClass.Equipment)!.UsedRoom}",
    ];

    /// <summary>
    /// Pending requests are answered first, then the possessions are written down and read again
    /// after signing in. A change that the client reckoned differently from the server, such as
    /// another piece index, shows as a differing line.
    /// </summary>
    void AssertServerAgrees()
    {
        Serve();
        var held = Possessions();
        SignIn();
        Assert.Equal(held, Possessions());
    }

    [Fact]
    public void Attributes_add_up_from_rolls_intensify_and_gems()
    {
        // Attack is 33 at level 1 and the ring's share .4; grade 4 counts once, intensify level 11 adds 59 %, a gem 3.
        var ring = Piece($"[{Ring}, 1, 4, 11, 1, [], [2.25, 2, 4.5, 12.5], [{AttackGem}, {AttackGem}, -1]]");
        // 33 x .4 = 13.2 is cut to 13, 59 % of it (7.79) to 7, and two gems give 6. The sum of
        // 26.99 shows as 26; the closed third socket adds nothing.
        Assert.Equal((13, 7, 6, 26), (ring.BaseAttr.Attack, ring.IntensifyAttr.Attack, ring.GemAttr.Attack, ring.TotalAttr.Attack));
        Assert.Equal(10.73f, ring.TotalBuff.Critical, .011f);
        Assert.Equal(48, ring.GearScore);
        Assert.Equal(8, ring.NextIntensifyAttr.Attack);
        Assert.EndsWith("攻击+3\n未开孔", ring.GetTotalGemStoneDesc());
    }

    /// <summary>
    /// The pattern wants a digit from 1 to 9 right after the plus, so a gain shown as +0 or +0.4
    /// fails.
    /// </summary>
    [Fact]
    public void The_first_step_strengthens_even_a_beginners_poorest_piece_visibly() => Assert.All(
        Enumerable.Range(1, HeroInfo.EquipSlotCount), slot => Assert.Matches(@"\+[1-9]", Piece($"[9{slot}011, 1, 1, 0, 1, [], [1.5, 2.5, 3.5, 4.5]]").NextAttrDesc));

    [Fact]
    public void Each_of_the_first_five_steps_shows_on_every_piece_of_the_first_set()
    {
        for (var slot = 1; slot <= HeroInfo.EquipSlotCount; slot++)
            for (var level = 0; level < 5; level++)
            {
                // Slot 1 gives 91011, slot 2 gives 92011 and so on. The texts are compared and not
                // the numbers, because a gain lost in rounding would be invisible to the player.
                var piece = Piece($"[9{slot}011, 1, 3, {level}, 1, [], [1.5, 2.5, 3.5, 4.5]]");
                Assert.NotEqual(piece.AttrDesc, piece.NextAttrDesc);
            }
    }

    /// <summary>
    /// Five entries are enough, and the rest is written as empty lists. An empty gem list turns
    /// into three closed sockets while a missing one stays empty, yet the description has three
    /// lines either way. In the last case 999 is dropped from the ninth entry but kept in the
    /// tenth.
    /// </summary>
    [Theory]
    [InlineData("[91011,2,3,0,10]", "[91011,2,3,0,10,[],[],[],[],[]]")]
    [InlineData("[91011,2,3,0,10,[],[],[]]", "[91011,2,3,0,10,[],[],[-1,-1,-1],[],[]]")]
    [InlineData("[91011,0,6,7,10,[2.5],[2.5],[0,0,60601],[999,1],[7,999,8]]", "[91011,0,6,7,10,[2.5],[2.5],[0,0,60601],[1],[7,999,8]]")]
    public void A_link_array_is_read_and_written_back(string received, string written)
    {
        var piece = Piece(received);
        Assert.Equal(written, piece.ToArray().ToString());
        Assert.Equal(3, piece.GemStoneDesc.Count);
    }

    [Fact]
    public void A_hero_in_a_link_keeps_its_equipment()
    {
        var linked = new HeroInfo(Lead.toArray());
        Assert.Equal(Lead.WornEquips.Select(piece => piece.GearScore), linked.WornEquips.Select(piece => piece.GearScore));
        Assert.Same(linked, linked.Equips[0]!.Hero);
    }

    [Fact]
    public void A_suit_improves_a_skill_only_while_enough_of_it_is_worn()
    {
        // The same skill object is read before and after, so the suit's share has to vanish from
        // it when a piece comes off: .3 less, and the text counts 3 of 4.
        var skill = Lead.GetSkill(800101)!;
        var withSuit = skill.AttackEarnings;
        Assert.Contains($"{UIData.StrColorDarkGreen}{UIData.StrColorDarkRed}【破晓套】", Lead.Equips[1]!.SuitDesc);

        Lead.Equips[0]!.Unset(false, null);
        Serve();
        Assert.Empty(Lead.GetActiveSuit());
        Assert.Equal(withSuit - .3f, skill.AttackEarnings, .001f);
        Assert.Contains("（3/4）", Lead.Equips[1]!.SuitDesc);
    }

    [Fact]
    public void Client_and_server_number_the_pieces_alike_through_every_way_of_wearing()
    {
        var other = Client.Me.GetMyHero(8009001)!;
        var first = Reserve.Equips[0]!;
        var second = other.Equips[0]!;
        first.Unset(false, null);
        Serve();
        // The piece worn by the other hero has to make room: the new one takes index 0, and the
        // displaced one must still count as the player's own.
        first.Set(other, null);
        Serve();
        Assert.Equal((0, true), (first.Index, second.IsMyEquip));

        Reserve.Equips[1]!.Rob(other, null);
        Lead.OnekeyUnEquip([.. Lead.WornEquips], [Lead.Equips[2]!], null);
        Serve();
        Assert.False(Lead.HasEquip);
        Lead.OnekeyEquip([.. Enumerable.Range(0, 6).Select(Lead.GetRecommondEquip).OfType<EquipInfo>()], null);
        Serve();
        Assert.True(Lead.IsFullEquip);
        Assert.All(Enumerable.Range(0, 6), slot => Assert.Equal(EquipState.NotHave, Lead.GetEquipState(slot)));
        AssertServerAgrees();
    }

    [Fact]
    public void A_refused_one_key_request_changes_nothing_and_does_not_block_later_changes()
    {
        var beginner = Client.Me.GetMyHero(8012001)!;
        List<bool> results = [];
        var before = Possessions();
        beginner.OnekeyEquip([Equip.allEquipList.First(piece => piece.HeroLevel > 1)], results.Add);
        Serve();
        // The callback must come once, with false, and isOneKeyOP must be down again, since a flag
        // left up would block later changes.
        Assert.Equal([false], results);
        Assert.False(beginner.isOneKeyOP);
        Assert.Equal(before, Possessions());
    }

    [Fact]
    public void Gems_change_the_wearer_at_once()
    {
        // The wearer's attack follows the gem: 3 more once it is inlaid, 4 more after GemUpdate,
        // and the starting value when it is taken out.
        var piece = Reserve.Equips[0]!;
        var attack = Reserve.TotalAttr.Attack;
        piece.Trepan(0, 77102, null);
        Serve();
        piece.Inlay(0, AttackGem, null);
        Serve();
        Assert.Equal(attack + 3, Reserve.TotalAttr.Attack);

        piece.GetStoneInfos[0].GemUpdate(AttackGem, null);
        Serve();
        Assert.Equal(attack + 4, Reserve.TotalAttr.Attack);

        piece.UnInlay(0, null);
        Equip.GemCompound(AttackGem, null);
        Serve();
        Assert.Equal(attack, Reserve.TotalAttr.Attack);
        AssertServerAgrees();
    }

    [Fact]
    public void A_hero_calls_for_a_piece_once_work_in_the_smithy_has_made_it_the_better_one()
    {
        OnServer(player =>
        {
            // With all else equal, grade 4 keeps the worn piece ahead of its grade 3 copy, until
            // five intensify steps on the copy outweigh the grade.
            var worn = player.Hero(Lead.Data.ID)["Equip"]![0]!;
            (worn["Grade"], worn["IntensifyLevel"], worn["Gems"]) = (4, 0, new JsonArray(-1, -1, -1));
            // Cloned because a JSON node can have only one parent.
            var spare = worn.DeepClone();
            spare["Grade"] = 3;
            player.State["Equip"] = new JsonObject { [$"{spare["ID"]}"] = new JsonObject { ["1"] = spare } };
        });
        AssertCalls(false);
        Strengthen(Equip.allEquipList.Single());
        AssertCalls(true);
        Strengthen(Lead.Equips[0]!);
        AssertCalls(false);

        void Strengthen(EquipInfo piece)
        {
            for (var level = 0; level < 5; level++)
            {
                // The material amount is asked anew on each pass, after Serve has raised the
                // level, so that it matches the step about to be made.
                piece.Intensify([new(Client.Item[30300]!, piece.GetEquipIntensifyData()!.MatAmount)], null);
                Serve();
            }
        }

        void AssertCalls(bool calls)
        {
            Frames(60);
            Assert.Equal(calls, (bool)Lead.CanEquipNotify!);
        }
    }

    [Fact]
    public void A_cost_in_the_open_smithy_turns_green_when_the_stamina_has_grown()
    {
        EquipBoard.Show(EquipBoard.ForgePageIndex);
        var page = BuildPage.instance!;
        // Stamina is set one short of the cost, so a single point regained over RestoreTime is
        // enough to change the text. The later check accepts a hex colour in place of the named
        // red.
        Client.Me.Stamina.SetValue(page.data!.Stamina - 1, Client.System.NowTimeStamp);
        Frames(1);
        Assert.StartsWith("<color=red>", page.txtStaminaCost.Value);
        Seconds(Client.Me.Stamina.RestoreTime + 2);
        Assert.StartsWith("<color=#", page.txtStaminaCost.Value);
    }

    [Fact]
    public void The_open_smithy_lists_what_a_fight_brings_and_keeps_the_offer_to_upgrade_a_gem()
    {
        EquipBoard.Show();
        var listed = DefusePage.instance!.looplistEquip;
        var before = listed.GetDataLength();
        Equip.AddInfo(Piece($"[{Ring}, 0, 3, 0, 10]"));
        Frames(1);
        Assert.Equal(before + 1, listed.GetDataLength());

        EquipBoard.GoTo(EquipBoard.GemPageIndex);
        Client.Item[AttackGem]!.ChangeAmount(EquipInfo.GemsForUpdate);
        GemStonePage.Instance!.SetData(Lead.WornEquips.First(piece => piece.GetGems.Contains(AttackGem)));
        var stone = Array.Find(GemStonePage.Instance.stones, stone => stone.StoneInfo!.StoneData?.ID == AttackGem)!;
        stone.OnPointerClick(new());
        // An event about gold arrives while the stone is selected, and the offer must outlast it.
        Client.EventMgr.SendEvent(EventEnum.Player_GoldRestore, 1L, 2L);
        Frames(1);
        Assert.True(stone.goUpdate.Active);
    }

    [Fact]
    public void Smelting_a_worn_piece_returns_its_gems_and_empties_the_slot()
    {
        List<RewardItemInfo>? rewards = null;
        Equip.Defuse([Lead.Equips[0]!, Equip.allEquipList[0]], (_, gained, _) => rewards = gained);
        Serve();
        // Two pieces are smelted, yet their smelting value comes as one line, followed by two
        // lines of gems.
        Assert.Equal([ItemType.DefuseValue, ItemType.EquipGemItem, ItemType.EquipGemItem], rewards!.Select(line => line.Data.ItemType));
        Assert.Null(Lead.Equips[0]);
        AssertServerAgrees();
    }

    /// <summary>
    /// The requests go out through DataPack.Request, past the checks of the client's own commands,
    /// so the refusals come from the server. Sockets run from 0 to 2, hence 3 is out of range.
    /// Other cases hold a gem among the intensify materials, smelt the same loose piece twice, or
    /// use -1 irons.
    /// </summary>
    [Fact]
    public void The_server_refuses_what_the_rules_do_not_allow()
    {
        var worn = $"{Reserve.Equips[0]!.Data.ID}, 0";
        var loose = $"{Equip.allEquipList[0].Data.ID}, {Equip.allEquipList[0].Index}";
        (string Action, string Arguments)[] requests =
        [
            ("Trepan", $"[{worn}, 0, 77101, 8008001]"),
            ("Trepan", $"[{worn}, 3, 77102, 8008001]"),
            ("Inlay", $"[{worn}, 0, {AttackGem}, 8008001]"),
            ("Intensify", $"[{worn}, [[30300, 1], [{AttackGem}, 1]], 8008001]"),
            ("Intensify", $"[{worn}, [[30300, 1]]]"),
            ("Defuse", $"[[[{loose}, 0], [{loose}, 0]]]"),
            ("GemCompound", "[60609]"),
            ("UseEquipIron", "[60900, -1]"),
            ("UseEquipIron", "[30300, 1]"),
            ("Build", "[91101, []]"),
        ];
        List<string> accepted = [];
        foreach (var (action, arguments) in requests)
            Client.DataPack.Request("Equip", action, JArray.Parse(arguments), _ => accepted.Add(action + arguments));
        AssertServerAgrees();
        Assert.Empty(accepted);
    }
}
