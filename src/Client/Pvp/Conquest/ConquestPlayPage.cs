/*
 * Adds the stage number, the team's buffs, the time warning and the artifact button to what
 * PvpPlayPage already shows.
 */
using Game;

namespace GameUI;

/// <summary>The controls of a conquest fight.</summary>
public sealed class ConquestPlayPage : PvpPlayPage, IConquestUI
{
    public Text labLevelName;
    public SceneObject TimeOutTip;
    public Place myBuffList;
    public SkillButton skiArtifact;
    public Image artifactIcon;

    protected override void OnStarted()
    {
        base.OnStarted();
        labLevelName.Value = $"第{CommonUtil.GetChineseNum(Client.Game.MapData!.MapID)}层";
        SetBuffs(Team, Client.Me, myBuffList);
    }

    /// <summary>
    /// The base page calls this from OnFrame, only when the time on the clock has changed.
    /// </summary>
    protected override void ShowTimeWarning(bool warns) => TimeOutTip.Active = warns;

    public override void InitArtifactSkill(CharacterSkillSlot? skillInfo, ArtifactInfo? artifactInfo) =>
        BattlePages.ShowArtifact(skiArtifact, artifactIcon, skillInfo, artifactInfo);
}
