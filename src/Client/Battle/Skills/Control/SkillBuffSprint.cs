namespace Game;

/// <summary>He dashes to where the skill was aimed, or away from there, until a wall or a door.</summary>
public class SkillBuffSprint : SkillBaseAssist
{
    const float Longest = 100;

    public SkillAffectIndex affectIndex;
    public float time = 1;

    /// <summary>Units a second; below 0 backwards.</summary>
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
