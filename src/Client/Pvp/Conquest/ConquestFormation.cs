/*
 * Lets the player choose heroes for a conquest stage, then stores the team in ModConquest and
 * starts the fight.
 */
namespace GameUI;

/// <summary>The team for the stage in <see cref="UIInfo.battleLevel"/>. Saving it starts the fight.</summary>
public sealed class ConquestFormation : Formation
{
    readonly ConquestInfo? stage = UIInfo.battleLevel as ConquestInfo;

    public override string NoHeroText => $"英雄等级需达到{Client.Conquest.HeroRequireLevel}级";

    public override List<HeroInfo> GetHeroes() => Client.Conquest.GetAvailableHeros(false);

    public override TeamInfo CopyTeam() => Client.Conquest.GetBattleTeam();

    public override void Save(TeamInfo team)
    {
        // Also turns away a battleLevel that is no ConquestInfo, as stage is null then.
        if (stage is not { State: ConquestState.UnPass })
        {
            TextTip.Show("当前层数不可进入");
            return;
        }
        AskIfNotFull(team, Client.Conquest.GetAvailableHeros(true).Count, () =>
        {
            // Must come first, because StartGame sends the team stored in ModConquest.
            Client.Conquest.SetTeam(team);
            Begin(FightStep.Conquest, () => stage.StartGame(null));
        });
    }
}
