/*
 * Exercises the advice that the result dialog gives after a defeat, the taps that lead on from
 * result screens, and the tips of ModGuide. The constructor brings up the main screen that the
 * dialogs open over. Advice() sets the team, shows a lost trial and returns the button that leads
 * to a wanted view, whose click or Guide() the tests then follow.
 */
using GameClient;
using GameUI;

namespace Tests;

public class DefeatGuideTests : SignedInTest
{
    public DefeatGuideTests()
    {
        Client.Login.InitLogin();
        MainUI.Show();
    }

    /// <summary>Looks until the button is seen: the advice is picked at random.</summary>
    static DefeatGuide? Advice(string target, params HeroInfo[] team)
    {
        Client.Game.GameInfo.Team = new();
        Client.Game.GameInfo.Team.SetHeros([.. team]);
        TrialFinishDialog.Show(null, isWin: false);
        var ways = UI.Dialog.GetBaseUI<TrialFinishDialog>(TrialFinishDialog.ThisInfo.Type)!.gotoButtons;
        // Looks at what Show() has picked before drawing again. Null means that 50 looks found no
        // visible button for the target, which makes a miss by bad luck unlikely but not
        // impossible.
        for (var i = 0; i < 50; i++)
        {
            if (ways.FirstOrDefault(way => way.Object.Active && way.strGotoViewName == target) is { } found)
                return found;
            DefeatGuide.FillAtRandom(ways);
        }
        return null;
    }

    [Fact]
    public void After_a_defeat_an_empty_place_in_the_team_comes_first()
    {
        Client.Game.Mode = GameMode.Campaign;
        var heroes = Client.Me.GetMyHeros();
        // Five heroes leave no place empty, so this advice must not turn up. With one hero it
        // must, and on the first button.
        Assert.Null(Advice("FightPrepareBoard", [.. heroes.Take(5)]));
        Assert.Equal("FightPrepareBoard", Advice("FightPrepareBoard", heroes[0])?.strGotoViewName);
        Assert.Equal("FightPrepareBoard", UI.Dialog.GetBaseUI<TrialFinishDialog>(TrialFinishDialog.ThisInfo.Type)!.gotoButtons[0].strGotoViewName);
    }

    [Fact]
    public void An_empty_place_in_the_arena_leads_back_to_the_arena()
    {
        ArenaBoard.Show();
        Serve();
        Client.Game.Mode = GameMode.Arena;
        Advice("FightPrepareBoard", Client.Me.GetMyHeros()[0])!.OnPointerClick(null!);
        // Time passes before and after Serve(), so that the change of screen can send its requests
        // and then finish with the answers.
        Seconds(1);
        Serve();
        Seconds(1);
        Assert.Equal((UIType.Menu_Arena, UIType.None), (UI.Dialog.CurrentMenu, UI.Dialog.CurrentDialog));
    }

    [Fact]
    public void After_a_defeat_a_change_of_equipment_is_advised_only_to_a_team_that_has_something_to_wear()
    {
        var heroes = Client.Me.GetMyHeros();
        var dressed = heroes.Find(hero => !hero.CanWearBetter)!;
        var gaining = heroes.FindLast(hero => hero.CanWearBetter)!;
        Assert.Null(Advice("HeroEquipment", dressed));
        // The hero who gains stands second, so that a guide which simply opened the first of the
        // team would be caught.
        Advice("HeroEquipment", dressed, gaining)!.Guide();
        Assert.Same(gaining, CharacterBoard.ShowHeroInfo);
    }

    /// <summary>They say so. Buttons and icons do what is theirs.</summary>
    [Fact]
    public void After_a_result_one_goes_on_by_a_tap_anywhere()
    {
        // Taps fall on the middle of each 40 by 40 cell: 20, 60, 100 and so on.
        const int step = 40;
        List<Widget> hits = [];
        foreach (var show in (Action[])[DefeatBoard.Show, () => TrialFinishDialog.Show(null, isWin: false), () => TrialFinishDialog.Show(null, isWin: true), () => MazeWinDialog.Show(() => { })])
        {
            show();
            // Lets the screen finish opening before it is probed.
            Frames(60);
            for (var x = step / 2; x < App.Width; x += step)
                for (var y = step / 2; y < App.Height; y += step)
                {
                    Pointers.Under(new(x, y), hits);
                    // Takes the first hit within the dialog layer and ignores widgets elsewhere. A
                    // point with no dialog widget under it fails here, and GetAbove then accepts a
                    // handler on the widget or on one that holds it.
                    var hit = hits.Find(static widget => widget.Place.IsBelow(UI.Dialog.Place))!.Object;
                    Assert.True(hit.GetAbove<IPointerClick>() is not null, $"{hit} in {UI.Dialog.CurrentDialog} takes a tap at {x}, {y}");
                }
        }
    }

    [Fact]
    public void The_tips_of_another_server_need_not_name_tricks()
    {
        // Guide has no rows and LoadTip only its text column, yet loading must succeed. With a
        // single tip the result is certain, however GetTip() chooses.
        using var tables = new SmallDatabase("create table Guide (ID int); create table LoadTip (TipText text); insert into LoadTip values ('慢慢来')");
        // A separate ModGuide, so that the client's own keeps its tables.
        var guide = new SceneObject("guide").Add<ModGuide>();
        guide.InitData(tables.Access);
        Assert.Equal("慢慢来", guide.GetTip());
    }
}
