namespace Game;

/// <summary>Makes the user dash to the affected character.</summary>
public class SkillSprintToTarget : SkillGoToTarget
{
    /// <summary>The duration of the dash in seconds, counted from the skill's spawn.</summary>
    [TemplateName("time")] public float MoveTime;

    Vector3 _targetPos;
    float _timer;
    FreePassage passage;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        _targetPos = SpotAt(character, user.characterAttack.attackRadius);
        passage.Open(user);
    }

    protected override void OnEnabled() => _timer = 0;

    protected override void OnLateFrame()
    {
        _timer += Time.Delta;
        if (_timer > MoveTime)
            passage.Close();
        else if (passage.IsOpen && user)
            user.transform.Position = Maths.Blend(user.transform.Position, _targetPos, _timer / MoveTime);
    }

    protected override void OnDisabled() => passage.Close();
}
