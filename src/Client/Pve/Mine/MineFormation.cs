/*
 * Stores the chosen heroes as the battle team, then starts the robbery or the occupation.
 * Occupying first saves them as the defence team, and a failed save stops there.
 */
namespace GameUI;

/// <summary>The team that robs or occupies a slot. The heroes who occupy a slot also defend it.</summary>
public sealed class MineFormation(GameClient.MineInfo slot) : Formation
{
    public override List<HeroInfo> GetHeroes() => Client.Me.GetMyHeros();

    public override TeamInfo CopyTeam() => new(Client.Mine.BattleTeam);

    public override void Save(TeamInfo team)
    {
        // Must come first, because the slot's StartGame takes its heroes from BattleTeam.
        Client.Mine.SetBattleTeam(team);
        if (slot.OperationType != MineOperationType.Occupy)
        {
            Fight();
            return;
        }
        Client.Mine.SaveTeam(team, saved =>
        {
            // Only a held slot needs a battle; a free one reports straight to OnOccupied.
            if (saved && slot.IsOccupied)
                Fight();
            else if (saved)
                slot.StartGame(OnOccupied);
        });
    }

    void Fight() => Begin(FightStep.Mine, () => slot.StartGame(null));

    static void OnOccupied(bool success)
    {
        if (success)
            TextTip.Show("成功占领该矿");
        CloseIfSaved(success);
    }
}
