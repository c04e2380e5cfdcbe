using System.Collections;

namespace GameUI;

/// <summary>The operations of modules and battles that involve several screens.</summary>
public partial class GameUIInterface : Component
{
    /// <summary>Seconds to wait so that the loading bar covers the screen first.</summary>
    const float Pause = .1f;

    bool isShowGetHero = true;

    /// <summary>Whether a battle is on the screen.</summary>
    public static bool IsInGameSight => UI.Ins && UI.Dialog &&
        UI.Dialog.CurrentMenu is UIType.Menu_AdventurePlay or UIType.Menu_ArenaPlay or UIType.Menu_TrialsPlay or UIType.Menu_FightBoss;

    public void LoadSceneAsync(string sceneName) => UResources.ReqSceneAsync(sceneName, found =>
    {
        if (found)
            Scenes.LoadInBackground(sceneName);
        else if (Client.Config.IsLogEnable)
            Log.Error($"Load Scence:{sceneName} Fail!");
    });

    public void LoadScene(string sceneName)
    {
        UResources.ReqScene(sceneName);
        Scenes.Load(sceneName);
    }

    /// <summary>Shows the loading bar and the battle board of the current mode.</summary>
    public void EnterGameScene()
    {
        LoadingBar.Show(Client.Guide.GetTip(), null, isShort: Client.Game.Mode == GameMode.Campaign);
        switch (Client.Game.Mode)
        {
            case GameMode.Campaign:
                break;
            case GameMode.Trial:
                TrialsPlayBoard.Show();
                break;
            case GameMode.Arena or GameMode.Glory or GameMode.Mine:
                ArenaPlayBoard.Show();
                break;
            case GameMode.Conquest:
                ConquestPlayBoard.Show();
                break;
            case GameMode.Maze:
                MazeChallengeBoard.Show(false);
                break;
            case GameMode.WorldBoss:
                AudioController.Instance.PlayBGM(AudioName.Music_WorldBoss, true);
                break;
            default:
                AdventurePlayBoard.Show();
                break;
        }
        UI.HUD.ShowUI();
    }

    /// <summary>Lets the loading bar finish, because the scene has loaded.</summary>
    public void StartGame(Action? onDone)
    {
        LoadingBar.IsLoaded = true;
        onDone?.Invoke();
    }

    public void ShowVictory()
    {
        var stage = Client.Campaign.GetNowHookCampaign();
        EndFight(() =>
        {
            if (Client.Game.Pvp)
                ArenaVictoryBoard.Show();
            if (Client.Game.Mode != GameMode.Campaign)
                return; // In the maze the boss card opens the dialog, because it has to know when that closes.
            if (Client.Campaign.GetNowHookCampaign() == stage)
                AdventureWinDialog.Show(null);
            else
                UI.HUD.ShowUI(); // The heroes have gone to another stage meanwhile and fight there.
        });
    }

    /// <summary>Sums up a run of automatic boss fights.</summary>
    public void ShowAutoFightVictory()
    {
        var run = Client.Campaign;
        List<RewardItemInfo> rewards = [.. run.AutoFightBossRewards];
        List<EquipInfo> equips = [.. run.AutoFightBossEquips];
        var (gold, exp) = (run.AutoFightBossGolds, run.AutoFightBossExps);
        EndFight(() => AdventureWinDialog.Show(rewards, equips, gold, exp));
    }

    public void ShowDefeat()
    {
        var stage = Client.Campaign.GetNowHookCampaign();
        EndFight(() =>
        {
            if (Client.Game.Mode != GameMode.Campaign || Client.Campaign.GetNowHookCampaign() == stage || Client.Campaign.AutoFightBossRewards.Count > 0)
                DefeatBoard.Show();
            else
                UI.HUD.ShowUI(); // At another stage the advice would be about a demon whom they have not met.
        });
    }

    public void ShowTimeUp() => EndFight(TimeUpDialog.Show);

    /// <summary>Leaves a fight whose result the server has refused. The server's message explains it.</summary>
    public void LeaveUndecided() => EndFight(() => ExitGame(UIBackType.Back));

    /// <summary>The server has not counted a victory over a boss, who therefore still stands in the way.</summary>
    public static void TellIfRefused(bool agreed)
    {
        if (!agreed)
            TextTip.Show("战果没有送到，请再挑战一次");
    }

    /// <summary>Shows the result. That of a boss whom the heroes fought by themselves waits until the player looks after them.</summary>
    static void EndFight(Action showResult)
    {
        Time.Scale = 1;
        var stars = Client.Game.GameInfo.ClearRank;
        if (Client.Game.Mode == GameMode.Campaign)
            UI.EventMgr.Greetings.Add(Greeting.FightResult, Show);
        else
            Show();

        void Show()
        {
            Client.Game.GameInfo.ClearRank = stars; // The player may have fought elsewhere meanwhile.
            UI.HUD.CloseUI();
            Greetings.GuardPresses();
            showResult();
        }
    }

    /// <summary>Leaves the fight for the screen that the player came from, or for the city.</summary>
    public void ExitGame(UIBackType type)
    {
        LoadingBar.Show(Client.Guide.GetTip(), null);
        ExitGameToUI(type, Client.Game.Mode);
    }

    public void ExitGameToUI(UIBackType type, GameMode mode) => StartRoutine(Exit(type, mode));

    static IEnumerator Exit(UIBackType type, GameMode mode)
    {
        yield return Wait.Seconds(Pause);
        switch (mode)
        {
            case GameMode.Campaign:
                Client.Game.CloseGame(null);
                BackTo(type == UIBackType.Main ? UIType.Dialog_MainMenu_Main : UIType.Menu_AdventureLevel);
                break;
            case GameMode.WorldBoss when type != UIBackType.Back:
                Client.Game.CloseGame(UISceneName.SCENE_BOSSSHOW);
                Client.Game.Mode = GameMode.WorldBoss;
                BackTo(UIType.Menu_WorldBoss);
                break;
            default:
                IdleBehind(MenuOf(mode), null);
                break;
        }
    }

    static UIType MenuOf(GameMode mode) => mode switch
    {
        GameMode.Trial => UIType.Menu_TrialsLevel,
        GameMode.Arena => UIType.Menu_Arena,
        GameMode.Conquest => UIType.Menu_Conquest,
        GameMode.Glory => UIType.Menu_Glory,
        GameMode.Mine => UIType.Menu_Mine,
        GameMode.Maze => UIType.Menu_MazeTower,
        _ => UIType.Dialog_MainMenu_Main,
    };

    static void BackTo(UIType menu) => UI.Dialog.BackToMainMenu(new UIStack(menu));

    /// <summary>The idle battle starts while the old fight's board is still the current menu, so it is told afterwards that it is covered.</summary>
    static void IdleBehind(UIType menu, Action? onDone) => Client.Campaign.EnterDefaultHook(_ => UI.Dialog.BackToMainMenu([new(menu)], () =>
    {
        BattlePages.EnterSight(IsInGameSight);
        if (!IsInGameSight)
            AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
        onDone?.Invoke();
    }));

    /// <summary>Leaves a lost fight for the city, where the player is shown how to get stronger.</summary>
    public void BackToMainToGuide(Action? OnDone)
    {
        LoadingBar.Show(Client.Guide.GetTip(), null);
        LoadMainMenu(OnDone);
    }

    /// <summary>Starts the idle battle and returns to the main screen.</summary>
    public void LoadMainMenu(Action? OnDone = null)
    {
        StartRoutine(Load());

        IEnumerator Load()
        {
            yield return Wait.Seconds(Pause);
            IdleBehind(UIType.Dialog_MainMenu_Main, OnDone);
        }
    }

    /// <summary>Scripts switch the presentation of new heroes off while they show one themselves.</summary>
    public void SetShowGetHero(bool isShow) => isShowGetHero = isShow;

    public void GetNewHero(BaseHeroData hero, ItemAmount? item)
    {
        if (isShowGetHero)
            GetHeroBoard.Show(hero, item);
    }

    /// <summary>Gives a new player the nickname and the first hero, and starts the first stage.</summary>
    public void FirstUnlock(string nickName) => Client.Hero.FirstUnlock(nickName, success =>
    {
        if (!success)
            return;
        AudioController.Instance.StopCharacterAudio();
        LoadingBar.Show(Client.Guide.GetTip(), null);
        UIInfo.IsFirstStart = false;
        Client.Login.LoginServer(ServerVisit.MadeRole);
        UIInfo.IsFirstGuide = true;
        Client.Campaign.EnterDefaultHook(_ => OpenFirstStage());
    });

    static void OpenFirstStage()
    {
        Client.Timer.AddUpdateTimer(Client.System.OnlineTimeInterval, Client.System.CumulativeOnline);
        if (UI.Dialog.CurrentMenu == UIType.Menu_ChooseHero)
            UI.Dialog.CloseUI();
        if (BackGroundMovement.instance is { } city)
            city.IsTweenPlayed = false;
        MainUI.Show();
        AdventurePlayBoard.Show();
    }

    public void UIBackTo(UIStack stack) => UI.Dialog.UIBackTo(stack);

    /// <summary>The text does not depend on the arguments.</summary>
    public void ShowNoBagRoomTip(int room, string tip) => TextTip.Show("背包空间不足");

    /// <summary>Shows a notice that leads to the recharge dialog.</summary>
    public void ShowNoGemTip(string tip) => NoticeTip.Warn(tip, DiamondDialog.Show);

    /// <summary>Shows a notice that leads to the money tree, or tells when the money tree unlocks.</summary>
    public void ShowNoGoldTip(string tip)
    {
        if (Client.MoneyTree.GetFunc() is { Unlocked: false } tree)
            TextTip.Show("当前金币不足，" + tree.Description);
        else
            NoticeTip.Ask(tip, MoneyTreeDialog.Show);
    }
}
