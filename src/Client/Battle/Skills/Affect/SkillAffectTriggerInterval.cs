/*
 * Gathers characters from the trigger's stay events and affects them together when the tick fires
 * in the late frame. The list _coms links both halves and is emptied after each full tick and
 * whenever the component is enabled.
 */
namespace Game;

/// <summary>At intervals, affects the characters that were in the trigger volume since the last tick.</summary>
public class SkillAffectTriggerInterval : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public bool OnlyAffectTarget, HitEffectOnTarget;
    public MountPointType Point;
    public float Delay, Interval = .5f;
    [TemplateName("time")] public float During = 1;

    readonly List<CharacterCom> _coms = [];
    SkillTicks ticks;

    protected override void OnCreated() => skillBase.DoSkillTriggerStay += OnSkillTriggerStay;

    protected override void OnEnabled()
    {
        ticks = default;
        _coms.Clear();
    }

    void OnSkillTriggerStay(CharacterCom character)
    {
        // Stay events can repeat for one character, but it must be affected only once per tick.
        if (!_coms.Contains(character))
            _coms.Add(character);
    }

    protected override void OnLateFrame()
    {
        if (!ticks.Fires(Delay, During, Interval))
            return;
        for (var i = 0; i < _coms.Count; i++)
        {
            // Affecting one character may deactivate the object, and the rest must then be left
            // alone.
            if (!Object.ActiveInTree)
                return;
            // A character may have gone since it was gathered.
            if (_coms[i] && (!OnlyAffectTarget || IsTarget(_coms[i])))
                AffectOne(_coms[i]);
        }
        _coms.Clear();
    }

    void AffectOne(CharacterCom character)
    {
        if (IsAlive(character))
            skillBase.Affect(AffectIndex, character);
        if (HitEffectOnTarget)
            ShowHitOn(character, Point);
        else
            ShowHit();
    }
}
