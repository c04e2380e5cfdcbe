/*
 * Fixes a point at attack range when a character is affected, then blends him toward it in each
 * frame until Time has passed. A character immune to control is skipped, and a pull already
 * running goes on.
 */
namespace Game;

/// <summary>Pulls the affected character into the user's attack range. Only one character is pulled at a time.</summary>
public class SkillPullTarget : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public float Time;

    CharacterCom? Character;
    Vector3 Point;
    float _timer;

    protected override void OnCreated() => skillBase.doSkillAffectDic[AffectIndex] += HandleOnSkillAffect;

    protected override void OnEnabled() => Character = null;

    void HandleOnSkillAffect(CharacterCom character)
    {
        if (character.characterBuff.BuffImmunityControl.isAffect)
        {
            Log.Info("角色免疫控制，无法拉取！");
            return;
        }
        Vector3 from = user.transform.Position, to = character.transform.Position;
        user.transform.LookAt(to);
        Character = character;
        // With the user at 0, the target at 10 and a radius of 2, the point is 2; a target at 1 is
        // moved out to 2.
        Point = from + (to - from).Normalized * user.characterAttack.attackRadius;
        _timer = 0;
    }

    protected override void OnFrame()
    {
        // The field Time hides the engine's class here, hence the longer name.
        _timer += Engine.Time.Delta;
        if (Character && _timer <= Time)
            Character.transform.Position = Maths.Blend(Character.transform.Position, Point, _timer / Time);
    }
}
