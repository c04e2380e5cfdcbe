namespace Game;

/// <summary>Moves the skill to the affected character's position, keeping its own height.</summary>
public class SkillPositionToTarget : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var at = character.transform.Position;
        skillBase.Place.Position = new(at.X, skillBase.Place.Position.Y, at.Z);
    }
}
