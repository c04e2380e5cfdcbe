using System.Collections;

namespace Game;

/// <summary>The fight against the stage's boss.</summary>
public partial class GameModeCampaign
{
    /// <summary>The counts of the latest boss fight. The player may look at its result after fights elsewhere.</summary>
    [PerAccount] static DamageStatis? bossFight;

    // Whether the player has asked for the boss, and whether that fight has begun.
    bool isFightBoss, isFightingBoss;

    /// <summary>How often the player has asked.</summary>
    int challenges;

    /// <summary>Whether a boss fight is requested or under way.</summary>
    public bool IsFightingBoss { get => isFightBoss; set => isFightBoss = value; }

    /// <summary>Abandons the current wave and heads for the boss.</summary>
    /// <param name="onDone">Never called.</param>
    public void FightBoss(Action<bool>? onDone, bool isMaze)
    {
        if (!isFightBoss)
        {
            challenges++;
            gameManager.LeaveWinners();
            levelStar = 3;
            notHurt = true;
            if (Hero.CurrentAliveLeader)
                LeaveWave();
            else
                LeaveVictors();
            SpawnHeroes();
            isFightBoss = true;
        }
        Search();
    }

    /// <summary>Kills the enemies who are awake and removes the others, who would wake behind the heroes and hold them.</summary>
    void LeaveWave()
    {
        var wave = WaveEnemies;
        WaveEnemies = []; // Their deaths must not end the wave a second time.
        Party.KillAll(wave);
        foreach (var enemy in wave)
            if (enemy.characterHealth.isAlive)
                Party.Destroy([enemy]);
            else
                fallen.Add(enemy);
        if (State != CampaignGameState.Fight || gameManager.NotInBattle)
            return;
        gameManager.NotInBattle = true;
        RoundFinsh(true);
    }

    /// <summary>Gives the newly spawned boss full life and shows it on the screen.</summary>
    public void DealWithBoss()
    {
        var boss = Boss.bossList[^1];
        boss.characterHealth.SetHPSafe(boss.characterHealth.HPMax);
        uiInterface?.ShowBossHP(boss.EnmeyCom!.enemyDef!, boss.characterHealth);
    }

    /// <summary>Only bosses can hurt the heroes. The screen shows their life.</summary>
    public void DealWithFightBoss(bool isBoss)
    {
        foreach (var hero in Hero.HeroList)
        {
            if (!hero)
                continue;
            hero.characterHealth.isNeverHurt = !isBoss;
            HideLife(hero);
        }
    }

    /// <summary>Gives up a fight against the boss.</summary>
    public void Fail()
    {
        if (!isFightBoss)
            return;
        // The boss may still be waking; the defeat counts all the same.
        gameManager.StopRoutine(waking);
        isFightingBoss = true;
        Party.KillAll(Hero.HeroList);
    }

    /// <summary>Reports the result of the boss fight once its last blow was seen, and goes on behind the page that shows it.</summary>
    public IEnumerator AfterStoryRoundFinish(bool isWin)
    {
        var challenge = challenges;
        while (gameManager.holdGame)
            yield return Wait.Frame;
        yield return Wait.Seconds(gameManager.delayTime);
        if (isWin && Client.Campaign.IsVipAutoFightBoss)
        {
            GoOn(isWin);
            Client.Game.AutoFightGameWin(levelStar, notHurt, null);
            yield break;
        }
        if (isWin)
            Client.Game.GameWin(levelStar, notHurt, GameUI.GameUIInterface.TellIfRefused);
        else
            Client.Game.GameFail();
        // A slow line delays the page. Until it covers them, the winners rejoice.
        const float patience = 6, opening = .6f;
        for (var end = Time.RealNow + patience; Client.Campaign.IsChallenging && Time.RealNow < end;)
            yield return Wait.Frame;
        yield return Wait.Seconds(opening);
        if (challenge == challenges) // Otherwise the player has already challenged the boss again.
            GoOn(isWin);
    }

    void GoOn(bool isWin)
    {
        gameManager.LeaveWinners();
        if (!isWin)
        {
            LeaveVictors();
            SpawnHeroes();
        }
        Search();
        if (isWin)
            RecoverHero();
    }

    /// <summary>Clears the field for the next team after a defeat.</summary>
    void LeaveVictors()
    {
        gameManager.NotInBattle = true;
        Party.Destroy(WaveEnemies);
        WaveEnemies = [];
    }

    internal override bool LeavesWinnersItself => true;

    /// <summary>The idle fight runs all day.</summary>
    public override bool IsQuiet => !isFightingBoss;

    /// <summary>Moves the camera closer and steeper until <see cref="ResumeCameraAngle"/>.</summary>
    public void SetCameraAngle()
    {
        var camera = QarnCamera.Instance;
        if (QarnCameraCacheDatas.Count == 0)
            QarnCameraCacheDatas.AddRange([camera.Height, camera.RotOffset.X, camera.RotOffset.Y, camera.Distance, camera.FollowOffset]);
        camera.Height = 7;
        camera.Distance = 7;
        camera.FollowOffset = -1;
        camera.RotOffset = new(52, 0);
        if (FitGameCameraPixelRect.instance)
            FitGameCameraPixelRect.instance.EnableFullRect();
    }

    public void ResumeCameraAngle()
    {
        var (camera, saved) = (QarnCamera.Instance, QarnCameraCacheDatas);
        if (!camera || saved.Count == 0)
            return;
        (camera.Height, camera.Distance, camera.FollowOffset) = (saved[0], saved[3], saved[4]);
        camera.RotOffset = new(saved[1], saved[2]);
        saved.Clear();
        camera.IsGuide = true;
        if (FitGameCameraPixelRect.instance)
            FitGameCameraPixelRect.instance.DisableFullRect();
    }

    public void ResumeCaremaMode() => QarnCamera.Instance.IsGuide = false;
}
