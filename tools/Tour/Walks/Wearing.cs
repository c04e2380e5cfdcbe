/*
 * Exercises a hero's equipment slots and compares the pieces before and after each change. The
 * lead hero's robe is first enriched on the server, then Compare, GoToSmithy and TakeOff use the
 * lead's slots in that order, because TakeOff leaves the lead with nothing on. WearFromFullBag
 * therefore looks for another hero who still wears a ring. Pieces are kept in locals, since a slot
 * gives another piece or null once it has changed.
 */
using System.Text.Json.Nodes;
using GameClient;
using GameUI;

namespace Tour;

/// <summary>A hero's equipment slots: comparing, wearing and taking off, and the ways from a slot to the smithy.</summary>
sealed class Wearing : IFeature
{
    const int Lead = 8001001;

    /// <summary>
    /// Follows the character board, so it means the lead only as long as the lead is the hero shown
    /// there.
    /// </summary>
    static HeroInfo Hero => CharacterBoard.ShowHeroInfo;

    public void Walk(Guide guide)
    {
        guide.OnServer(GiveRichestPiece);
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data.ID == Lead));
        Compare(guide);
        GoToSmithy(guide);
        TakeOff(guide);
        WearFromFullBag(guide);
    }

    /// <summary>The lead's robe gets every attribute line, a skill and three gems, so that the dialogs are as full as they can be.</summary>
    static void GiveRichestPiece(Server.Game.Player player)
    {
        // Index 3 is the slot that Compare opens as slot3. The lead must already wear a piece
        // there.
        var robe = player.Hero(Lead)["Equip"]![3]!;
        robe["Grade"] = 6;
        robe["Attr"] = new JsonArray(1.9, 3.9, 4.9, 7.9, 10.9);
        robe["Gems"] = new JsonArray(60627, 60618, 60636);
        robe["Skill"] = new JsonArray(6);
    }

    static void Compare(Guide guide)
    {
        guide.Tap("slot3");
        guide.Picture("Slot");
        guide.Tap(guide.Expect<EquipInfoListDialog>().nowEquipItem.equipInfo);
        guide.Picture("WornTip");
        guide.Back();

        var robe = Hero.Equips[3]!;
        guide.Tap("比较", index: 0);
        guide.Picture("Compare");
        guide.Tap("装备");
        guide.ExpectClosed<EquipInfoListDialog>();
        // IsMyEquip turns true when a piece has left its hero and lies with the player again.
        guide.Expect(() => robe.IsMyEquip);
        guide.Tap("slot3");
        // Takes the first piece in the list, so the robe just taken off must stand at the top for
        // the last check to hold.
        guide.Tap("比较", index: 0);
        guide.Tap("装备");
        guide.Expect(() => Hero.Equips[3] == robe);
    }

    static void GoToSmithy(Guide guide)
    {
        // Both pages must open with this very piece chosen. For building it is enough that the
        // page is visible.
        var crown = Hero.Equips[2];
        Visit("强化", () => IntensifyPage.Instance!.info == crown);
        Visit("镶嵌", () => GemStonePage.Instance!.info == crown);
        Visit("去打造", () => BuildPage.instance!.Object.ActiveInTree);

        void Visit(string button, Func<bool> arrived)
        {
            guide.Tap("slot2");
            guide.Tap(button);
            guide.Expect<EquipBoard>();
            guide.Expect(arrived);
            // Going back must end on the character board, because the next visit starts there with
            // slot2.
            guide.Back();
            guide.Expect<CharacterBoard>();
        }
    }

    static void TakeOff(Guide guide)
    {
        var ring = Hero.Equips[0];
        guide.Tap("slot0");
        guide.Tap("卸下");
        guide.Tap("卸");
        // The ring must come off and lose its gems. The pattern also fails on null, so an empty
        // slot at the start would not pass.
        guide.Expect(() => ring is { IsMyEquip: true, GemStoneNum: 0 });
        guide.Tap("slot0");
        guide.Picture("EmptySlot");
        guide.Back();
        guide.Picture("Slots");

        // A copy, because the hero's worn pieces change below while the last check still needs the
        // first of them.
        var pieces = Hero.WornEquips.ToList();
        guide.Tap("一键卸下");
        var alone = guide.Expect<EquipUnInlayListDialog>().UnInlayList[1];
        guide.Tap(alone.equipIcon);
        guide.Tap("卸下");
        guide.Tap("卸");
        guide.Back();
        guide.Expect(() => !alone.Object.Active);
        guide.Tap("一键勾选");
        // Everything was ticked just before, so this tap unticks the first entry, and that piece
        // keeps its gems.
        guide.Tap(guide.Expect<EquipUnInlayListDialog>().UnInlayList[0].toggle);
        guide.Picture("TakeOutGems");
        guide.Tap("确定");
        guide.Expect(() => !Hero.HasEquip);
        // Single throws unless exactly one piece still has gems. It must be the first one worn,
        // which relies on the dialog listing the pieces in the same order.
        guide.ExpectEqual(pieces[0], pieces.Single(piece => piece.GemStoneNum > 0));
    }

    /// <summary>Without a free room nothing can be taken off, but pieces change places.</summary>
    static void WearFromFullBag(Guide guide)
    {
        var bag = Client.Bag.GetBagInfoByType(ItemClass.Equipment)!.Data.BagID;
        guide.OnServer(player =>
        {
            var free = player.FreeRooms((int)ItemClass.Equipment)!.Value;
            var rooms = player.State["BagRoom"]![$"{bag}"]!;
            // Lowers the extension by the number of free rooms, so that none is left. With no
            // extension, counted as 0, and 12 rooms free it becomes -12.
            rooms["ExtendRoom"] = ((int?)rooms["ExtendRoom"] ?? 0) - free;
        });
        // The lead wears nothing any more, so the first hero with a ring is taken, and the board
        // is then opened on that hero.
        var ring = Client.Me.GetMyHeros().Find(hero => hero.Equips[0] is not null)!.Equips[0]!;
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(cell => cell.data == ring.Hero!.Data));
        guide.Tap("slot0");
        guide.Tap("卸下");
        guide.ExpectMessage("装备背包空间不足");
        guide.Expect<BagExtendDialog>();
        guide.Back();
        guide.Tap("比较", index: 0);
        guide.Tap("装备");
        guide.Expect(() => ring.IsMyEquip);
    }
}
