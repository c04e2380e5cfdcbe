/*
 * Counts up a short search time, asks the server for an opponent, shows both teams and then starts
 * the fight. Activating the object begins a new search, and deactivating it cancels the pending
 * start. A failed match or a refused start hides it again.
 */
namespace GameUI;

/// <summary>Covers the glory board while an opponent is found, lets both teams face each other, and starts the fight.</summary>
public sealed class GloryPrepareDialog : Component
{
    const float FacingSeconds = 1.4f;
    static readonly Color shadow = new(.04f, .12f, .16f, .8f);

    public Text Time;
    public Text txtMyName;
    public Text txtEnemyName;
    public HeroFigure[] myFigures = [];
    public HeroFigure[] enemyFigures = [];

    float time;
    int lastTime;
    bool IsLoaded;
    DelayedCall? start;

    /// <summary>
    /// Drawn once, so every search of this instance lasts equally long. The clock starts at 1: a
    /// value of 4 gives a wait of three seconds.
    /// </summary>
    protected override void OnCreated() => lastTime = RandomStream.Looks.Range(2, 6);

    protected override void OnEnabled()
    {
        time = 1;
        IsLoaded = false;
        txtMyName.Value = Client.Me.GetNickName();
        TeamFigures.Show(myFigures, Client.Glory.Team);
        // Until a match is found, the player's own team stands in the enemy's place, tinted dark
        // as a silhouette.
        ShowEnemy("正在寻找对手", Client.Glory.Team, shadow);
    }

    protected override void OnDisabled() => start?.Cancel();

    void ShowEnemy(string name, TeamInfo? team, Color tint)
    {
        txtEnemyName.Value = PlayerText.Line(name);
        TeamFigures.Show(enemyFigures, team);
        foreach (var figure in enemyFigures)
            figure.Color = tint;
    }

    protected override void OnFrame()
    {
        if (time < lastTime)
        {
            time += Engine.Time.RealDelta;
            Time.Value = CommonUtil.GetSimpleFormatTime(time);
        }
        else if (!IsLoaded)
        {
            // Set before the request, so that the following frames do not ask again.
            IsLoaded = true;
            Client.Glory.RefreshEnemy(OnMatched);
        }
    }

    void OnMatched(bool success)
    {
        // A successful request may still bring no opponent, so EnemyPlayers is checked as well.
        if (!success || Client.Glory.EnemyPlayers is not { } enemy)
        {
            HideIfRefused(false);
            return;
        }
        // The search may have been called off while the request ran; the match is then dropped and
        // no fight starts.
        if (!this || !Object.ActiveInTree)
            return;
        ShowEnemy(enemy.GetNickName(), enemy.Team, Color.White);
        start = CallLater(() => Client.Glory.StartGame(HideIfRefused), FacingSeconds);
    }

    void HideIfRefused(bool success)
    {
        if (!success && this)
            Object.Active = false;
    }
}
