namespace GameUI;

/// <summary>
/// What the formation board does for one kind of battle: whom it lists, which team it edits and how it saves it. This base
/// lists all own heroes and saves nothing; each kind of battle derives its own, as <see cref="AdventureFormation"/> does.
/// </summary>
public class Formation
{
    public static Formation Of(FightPrepareClass fightClass) => fightClass switch
    {
        FightPrepareClass.Adventure => new AdventureFormation(),
        FightPrepareClass.Trials when UIInfo.battleLevel is TrialInfo trial => new TrialFormation(trial),
        FightPrepareClass.Maze => new MazeFormation(),

        FightPrepareClass.ArenaDefence => new ArenaDefenceFormation(),
        FightPrepareClass.ArenaBattle => new ArenaFormation(),

        FightPrepareClass.Glory => new GloryFormation(),

        FightPrepareClass.Conquest => new ConquestFormation(),

        FightPrepareClass.WorldBoss => new WorldBossFormation(),

        FightPrepareClass.Mine when (UIInfo.battleLevel as GameClient.MineInfo ?? Client.Mine.CurrentMine) is { } slot => new MineFormation(slot),
        FightPrepareClass.MineDefence => new MineDefenceFormation(),

        FightPrepareClass.ImmortalTask when ImmortalTaskBoard.NowInfo is { } task => new ImmortalTaskFormation(task),
        _ => new(),
    };

    public virtual string NoHeroText => "当前没有可用英雄";

    /// <summary>Advice that replaces the board's usual hint, or null.</summary>
    public virtual string? Advice => null;

    /// <summary>The heroes who may join, in the order of the list.</summary>
    public virtual List<HeroInfo> GetHeroes() => Client.Me.GetMyHeros();

    /// <summary>Returns a copy of the stored team for the board to edit.</summary>
    public virtual TeamInfo CopyTeam() => new(Client.Campaign.Team);

    /// <summary>Saves the edited team, which the board has checked, and starts the battle where that follows.</summary>
    public virtual void Save(TeamInfo team) { }

    /// <summary>Runs the action, but asks first when a slot is empty although more heroes could join.</summary>
    protected static void AskIfNotFull(TeamInfo team, int availableHeroes, Action action)
    {
        if (team.ActualCount < Math.Min(team.HerosLimit, availableHeroes))
            NoticeTip.Ask("还有英雄可以加入出战阵容，是否继续？", "继续", action);
        else
            action();
    }

    /// <summary>Closes the board, unless the player has left it before the reply came.</summary>
    protected static void CloseIfSaved(bool saved)
    {
        if (saved && UI.Dialog.CurrentMenu == UIType.Menu_FightPrepare)
            UI.Dialog.CloseUI();
    }

    /// <summary>Starts a battle with its own sound, unless another fight forbids it.</summary>
    protected static void Begin(FightStep step, Action start)
    {
        if (!FightGate.Pass(step))
            return;
        AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Start_Fight);
        start();
    }
}
