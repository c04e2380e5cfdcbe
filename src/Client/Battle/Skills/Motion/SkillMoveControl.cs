/*
 * Switches on the affected character's own curve movement and opens a free passage for it. Both
 * are undone when the curve's time is over, the skill despawns or another character is affected.
 * The open passage marks a running move, so CancelMove does nothing without one.
 */
namespace Game;

/// <summary>Moves the affected character with its own <see cref="MoveByCurve"/>. Only one character is moved at a time.</summary>
public class SkillMoveControl : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex SkillAffectIndex;

    float _timer;
    MoveByCurve? _moveComponent;
    FreePassage passage;

    protected override void OnCreated()
    {
        skillBase.doSkillAffectDic[SkillAffectIndex] += HandleOnSkillAffect;
        skillBase.doSkillDespawn += CancelMove;
    }

    void HandleOnSkillAffect(CharacterCom character)
    {
        // The fields hold one character, so the former move must end before they are overwritten.
        CancelMove();
        _moveComponent = character.Object.Get<MoveByCurve>();
        if (!_moveComponent)
            return;
        _moveComponent.Active = true;
        passage.Open(character);
        _timer = 0;
    }

    protected override void OnLateFrame()
    {
        if (!passage.IsOpen)
            return;
        _timer += Time.Delta;
        // If the component is gone, the passage must still be closed to restore the agent's
        // radius.
        if (!_moveComponent || _timer >= _moveComponent.time)
            CancelMove();
    }

    void CancelMove()
    {
        if (!passage.IsOpen)
            return;
        if (_moveComponent)
            _moveComponent.Active = false;
        passage.Close();
    }
}
