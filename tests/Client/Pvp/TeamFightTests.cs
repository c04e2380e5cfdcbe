/*
 * Runs the same arena fight with different screen settings, recording each blow with its time,
 * damage and position. The records must match line for line, so nothing that depends on the
 * display may influence the fight.
 */
using Game;
using GameClient;

namespace Tests;

public sealed class TeamFightTests : SignedInTest
{
    /// <summary>
    /// It is static because the test class is created anew for each case. Whichever case runs first
    /// fills it, and the later ones are compared with it; run alone, a case only shows that at
    /// least 50 blows fell.
    /// </summary>
    static List<string>? first;

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void A_fight_of_two_teams_goes_the_same_on_any_screen_and_under_a_menu(bool television, bool isShown)
    {
        App.Television = television;
        Client.Arena.RefreshInfo(null);
        Client.Arena.RefreshDefenceTeam(null);
        Client.Arena.RefreshEnemy(null);
        Serve();
        Client.Arena.SetBattleTeam(Client.Arena.DefenceTeam);
        Assert.NotNull(Client.Arena.BattleTeam.Leader);
        Assert.True(Client.Arena.CanEnter);
        Client.Arena.StartGame(Client.Arena.EnemiesToDisplayList[0], null);
        Serve();
        Until(() => GameManager.ins && GameManager.ins is { GameMode: GameMode.Arena, gameStarted: true }, 1 / 60f);
        GameManager.ins.ShowGame(isShown);
        List<string> story = [];
        GameEvent.Ins.onCharacterHurt += (striker, target, damage, _, _, _) =>
            story.Add($"{Time.SinceScene:f2} {striker.Object.Name} takes {damage:f0} from {target.Object.Name} at {target.transform.Position}");
        for (var end = Time.RealNow + 40; Time.RealNow < end && !GameManager.ins.gameIsOver;)
            GameLoop.RunFrame(1 / 60f);
        Assert.InRange(story.Count, 50, int.MaxValue);
        Assert.Equal(first ??= story, story);
    }
}
