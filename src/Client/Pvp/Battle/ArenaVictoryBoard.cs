/*
 * Fills the victory screen from the fight that Client.Game still holds, so it must be shown before
 * that state is replaced. Show opens the dialog and plays the fanfare, and SetData fills in both
 * sides. Mine fights add the owner's server and then either take over the mine or list the loot.
 * Continue starts the menu music and leaves the game.
 */
using Game;

namespace GameUI;

/// <summary>The result of a won fight between players: both teams, and the way to the damage statistics.</summary>
public sealed class ArenaVictoryBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_ArenaVictory, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Arena/ArenaVictoryBoard"])
    {
        SortIndex = 0,
    };

    public CommonPlayerIcon player;
    public CommonPlayerIcon enemy;
    public CommonHeroIconBase[] myHeros = [];
    public CommonHeroIconBase[] enemyHeros = [];
    public Text txtMyBattlePoint;
    public Text txtEnemyBattlePoint;

    /// <summary>What was taken from the holder of a mine.</summary>
    public SceneObject loot;
    public CommonItemIcon[] lootIcons = [];
    public Text[] lootAmounts = [];

    /// <summary>The winners, who stand behind the panel.</summary>
    public HeroFigure[] figures = [];

    public static void Show()
    {
        UI.Dialog.ShowUI<ArenaVictoryBoard>(ThisInfo);
        AudioController.Instance.PlayFanfare(AudioName.Audio_Adventure_Win);
    }

    public override void SetData()
    {
        var team = Client.Game.GameInfo.Team!;
        // Null when the map is not a PvpMapInfo; ShowTeam then clears the enemy icons and leaves
        // the power text empty.
        var opponent = (Client.Game.MapInfo as PvpMapInfo)?.Enemy;
        player.SetData(Client.Me);
        enemy.SetData(opponent);
        ShowTeam(team, myHeros, txtMyBattlePoint);
        ShowTeam(opponent?.Team, enemyHeros, txtEnemyBattlePoint);
        TeamFigures.Show(figures, team);
        if (Client.Game.MapInfo is not GameClient.MineInfo slot)
            return;
        // Appends to the name that enemy.SetData has just written, so it has to come after that
        // call.
        enemy.labName!.Value += $"[{slot.CurrentOwner!.ServerName}]";
        if (slot.OperationType == MineOperationType.Occupy)
            slot.SetToMe();
        else
            ShowLoot(slot.Loot);
    }

    void ShowLoot(List<ItemAmount> taken)
    {
        loot.Active = taken.Count > 0;
        // Walks the icons, not the loot: with 2 kinds taken and 4 icons, places 0 and 1 are filled
        // and 2 and 3 hidden. Kinds beyond the last icon are not shown, and lootAmounts needs an
        // entry for each icon.
        foreach (var (place, icon) in lootIcons.Index())
        {
            var isTaken = place < taken.Count;
            icon.Object.Active = lootAmounts[place].Object.Active = isTaken;
            if (!isTaken)
                continue;
            icon.SetItemIconData(taken[place].Data, null, "");
            lootAmounts[place].Value = $"{taken[place].Amount:#,0}";
        }
    }

    static void ShowTeam(TeamInfo? team, CommonHeroIconBase[] icons, Text power)
    {
        foreach (var (slot, icon) in icons.Index())
            icon.SetData(team?.GetHero(slot));
        power.Value = $"{team?.TotalBattlePoint:#,0}";
        // The parent also holds the caption.
        power.Place.Parent!.Object.Active = Client.Game.Mode != GameMode.Mine;
    }

    public void ShowDamageDialog() => DamageDialog.Show(UIInterface.MineDamageStatis, UIInterface.EnemyDamageStatis);

    public void Continue()
    {
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
        UI.Interface.ExitGame(UIBackType.Back);
    }
}
