namespace Game;

/// <summary>Makes the character dash towards the aimed position or away from it, until it meets a wall or a door.</summary>
public class SkillBuffSprint : SkillBaseAssist
{
    const float Longest = 100;

    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public float time = 1;

    /// <summary>In units per second; a negative speed dashes backwards.</summary>
    public float speed;
    public int IconId;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    void HandleOnSkillAffect(CharacterCom character)
    {
        var from = user.transform.Position;
        var way = skillBase.skillInfo.position - from;
        var direction = new Vector3(way.X, 0, way.Z).Normalized;
        var ray = new Ray(from, speed < 0 ? -direction : direction);
        var end = Physics.Cast(ray, out var hit, Longest, LayerManager.ins.wall | LayerManager.ins.door) ? hit.Point : ray.At(Longest);
        BuffSprint.Sprint(character, speed, direction, end, time, IconId);
    }
}
