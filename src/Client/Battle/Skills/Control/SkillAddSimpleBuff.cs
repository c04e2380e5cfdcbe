/*
 * Subscribes the subclass's handler to the skill's affect event chosen by affectIndex; the handler
 * calls Add and then fills its buff's own fields.
 */
namespace Game;

/// <summary>Adds a <see cref="SimpleBuff"/> to the affected character, which can carry several.</summary>
public abstract class SkillAddSimpleBuff : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public SkillArg time;
    public string buffEffect = "";

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    protected abstract void HandleOnSkillAffect(CharacterCom character);

    protected T Add<T>(CharacterCom character, float time) where T : SimpleBuff, new()
    {
        // The buff waits a frame while it has no owner, so fields set directly after this are
        // ready when it switches on.
        var buff = character.Object.Add<T>();
        (buff.owner, buff.time, buff.buffEffect) = (character, time, buffEffect);
        return buff;
    }
}
