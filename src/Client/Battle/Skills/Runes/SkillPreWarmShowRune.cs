namespace Game;

/// <summary>Marks the place where the skill will appear.</summary>
public class SkillPreWarmShowRune : SkillPreWarmBase
{
    public SceneObject rune;

    public override void OnSkillPrepare(SkillInfo info, SkillBase skillBase) => rune.Clone(SeenGround.ToSeen(skillBase.GetSpawnPos(info), info.target), Quaternion.Identity);
}
