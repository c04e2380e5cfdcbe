/*
 * Sets up teams on the formation board, where the campaign's and the world boss's boards behave
 * differently. The campaign's team closes gaps and orders itself, while in the world boss's team
 * each hero stays in the slot where he was put. Both walks read the board's TeamInfo and use
 * ExpectIconsInPlace to compare it with the icons shown. LookAtHero serves other walks and needs
 * an open formation board. RiseInLevel stands apart and only shows two small dialogs.
 */
using GameClient;
using GameUI;

namespace Tour;

/// <summary>Setting a team by tapping and by dragging, and the dialogs around teams.</summary>
sealed class Teams : IFeature
{
    const int Lead = 8001001;
    const int General = 8009001;
    const int Guardian = 8036001;

    public void Walk(Guide guide)
    {
        RiseInLevel(guide);
        DragHeroes(guide);
        SetCampaignTeam(guide);
    }

    /// <summary>Leaves a formation board for a hero's page, looks at the campaign's formation there, and comes back.</summary>
    public static void LookAtHero(Guide guide)
    {
        // Both are noted first, because opening the campaign's formation from the hero's page
        // changes the board's shared FightClass. Coming back has to restore the kind of fight and
        // the unsaved team.
        var fight = FightPrepareBoard.FightClass;
        var team = Team();
        guide.Tap("hero");
        guide.Tap(guide.Cell<HeroListItem>(0));
        guide.Tap("team");
        guide.ExpectEqual(FightPrepareClass.Adventure, FightPrepareBoard.FightClass);
        guide.Back();
        guide.Expect<CharacterBoard>();
        guide.Back();
        guide.Expect<HeroListBoard>();
        guide.Back();
        guide.Expect<FightPrepareBoard>();
        guide.ExpectEqual(fight, FightPrepareBoard.FightClass);
        guide.ExpectEqual(team, Team());

        // Joined to a string so that teams are compared by content and order, with empty slots
        // counted too.
        string Team() => string.Join(',', guide.Expect<FightPrepareBoard>().TeamInfo.GetIDList());
    }

    static FightHeroItem Row(Guide guide, int hero) => guide.Cell<FightHeroItem>(cell => cell.heroIcon.info?.Data.ID == hero);

    static void ExpectIconsInPlace(Guide guide, FightPrepareBoard board)
    {
        // Goes through empty slots as well: there must be an icon exactly where there is a hero,
        // and it must have settled in its own slot.
        for (var slot = 0; slot < board.TeamInfo.TotalCount; slot++)
        {
            var icon = board.flyIcons[slot];
            guide.ExpectEqual(board.TeamInfo.GetHero(slot), icon ? icon.data.heroInfo : null);
            guide.Expect(() => !icon || icon.Place.Parent == board.commonSelectPos[slot]);
        }
    }

    static void SetCampaignTeam(Guide guide)
    {
        guide.Tap("布阵");
        var board = guide.Expect<FightPrepareBoard>();
        guide.Picture("Formation");
        // The team still has five heroes, so a sixth is turned away.
        guide.Tap(Row(guide, General));
        guide.ExpectMessage("当前队伍已满!");
        guide.Tap("佣兵");
        guide.ExpectMessage("功能尚未开放");

        // Takes one hero out, then has the save refused. After leaving and returning, the board
        // must show the saved five again, not the four.
        guide.Tap("slot0");
        guide.RefuseNext("Campaign.SetTeam");
        guide.Tap("开始战斗");
        guide.Tap("继续");
        guide.Back();
        guide.ExpectMessage("新阵容没有保存，点「开始战斗」才会生效");
        guide.Tap("布阵");
        board = guide.Expect<FightPrepareBoard>();
        guide.ExpectEqual(5, board.TeamInfo.ActualCount);

        // The others move up each time, so five taps on the first slot empty the whole team.
        for (var i = 0; i < 5; i++)
            guide.Tap("slot0");
        guide.Tap("开始战斗");
        guide.ExpectMessage("请先设置出战阵容！");

        guide.Tap(Row(guide, Lead));
        guide.Tap("御");
        guide.Tap(Row(guide, General));
        guide.Hold(Row(guide, Guardian), 1); // A slow press is a tap here.
        // Tapped in the order lead, general, guardian, but lined up the other way round; the two
        // commas at the end are empty slots.
        guide.ExpectEqual("8036001,8009001,8001001,,", string.Join(',', board.TeamInfo.GetIDList()));
        ExpectIconsInPlace(guide, board);
        guide.Hold(guide.Cell<ComboBuffIcon>(), 1, meanwhile: () => guide.Picture("Combo"));
        guide.ExpectClosed<SkillInfoTip>();
        // A tap on a chosen hero takes him out again, which leaves the two that are saved below.
        guide.Tap(Row(guide, General));
        ExpectIconsInPlace(guide, board);

        guide.Tap("开始战斗");
        guide.Tap("继续");
        guide.Expect(() => Client.Campaign.Team.ActualCount == 2);

        var lead = Client.Me.GetMyHero(Lead)!;
        // The officer's stamp has to reach the hero as a buff and raise his attack in a fight
        // above his own total.
        guide.Expect(() => lead.Buffs?.Contains(Client.Officer.NowStamp!.Buff!) == true);
        guide.Expect(lead.FightAttr.Attack > lead.TotalAttr.Attack);
    }

    /// <summary>Only the world boss's team is arranged by hand.</summary>
    static void DragHeroes(Guide guide)
    {
        guide.BackToCity();
        WorldBoss.Open(guide);
        guide.Tap("讨伐");
        var board = guide.Expect<FightPrepareBoard>();
        var team = board.TeamInfo;
        var (first, third) = (team.GetHero(0), team.GetHero(2));
        // Dropping onto a taken slot swaps both heroes.
        guide.Drag("slot2", "slot0");
        guide.Expect(team.GetHero(0) == third && team.GetHero(2) == first);
        // Dropping outside the slots removes the hero, and the gap stays.
        guide.Drag("slot1", 0, 500);
        guide.Expect(team.GetHero(1) == null);
        // Moving to an empty slot leaves the first one empty, and thus the team without a leader.
        guide.Drag("slot0", "slot1");
        guide.Expect(team.Leader == null && team.GetHero(1) == third);
        DragFromList(guide, General, board.commonSelectPos[4]);
        guide.ExpectEqual(General, team.GetHero(4)?.Data.ID);
        // With slot 0 free, the hero becomes the leader.
        guide.Hold(Row(guide, Guardian), 1); // Lifted and let go on the spot.
        guide.ExpectEqual(Guardian, team.Leader?.Data.ID);
        guide.Tap("slot0");
        ExpectIconsInPlace(guide, board);
        guide.Picture("Dragged");
        // Refused although slots 1, 2 and 4 are filled, because the tap has removed the leader.
        guide.Tap("开始战斗");
        guide.ExpectMessage("请先设置出战阵容！");
        guide.Back();
        guide.ExpectClosed<FightPrepareBoard>();
        WorldBoss.Quit(guide);
    }

    static void DragFromList(Guide guide, int hero, Place slot)
    {
        var target = (Vector2)UI.Ins.Camera.WorldToScreen(slot.Position);
        var start = (Vector2)UI.Ins.Camera.WorldToScreen(Row(guide, hero).heroIcon.sprIcon!.Place.Position);
        // The finger rests for 0.7 seconds before it moves, so that the hero is lifted from the
        // list; the swipe then carries on from the same point.
        Input.Feed(start, held: true);
        guide.Seconds(.7f);
        guide.Swipe(start, target);
        guide.Seconds(1);
    }

    static void RiseInLevel(Guide guide)
    {
        guide.Screen("PowerChange", () => TeamPowerChangeTip.Show(-1500), TeamPowerChangeTip.Close, seconds: .5f);
        Rise();
        guide.Picture("LevelUp");
        guide.Tap("确定");
        guide.ExpectClosed<TeamUpDialog>();
        Rise();
        // The first dialog was closed by a tap; this one has to close by itself within ten
        // seconds.
        guide.Until(() => !guide.IsOpen<TeamUpDialog>(), 10);

        static void Rise() => TeamUpDialog.Show(new() { Level = 62, MaxHeroLevel = 62 }, new() { Level = 63, MaxHeroLevel = 63 });
    }
}
