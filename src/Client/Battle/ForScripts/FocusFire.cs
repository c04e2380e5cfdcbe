using GameUI;

namespace Game;

/// <summary>Marks for a while the target that all heroes should attack.</summary>
public class FocusFire : Singleton<FocusFire>
{
    public UIFollowTarget? UiFollowTarget;

    /// <summary>How many seconds the marker shows, and a factor on its size.</summary>
    public float Time, ScaleFactor = 1;

    /// <summary>Large targets have larger marks.</summary>
    public bool SizeBaseOnTarget;

    CharacterCom? _target;
    float _timer;

    /// <summary>The tip layer; null until the interface exists.</summary>
    Place? _parent;
    TweenScale? _tweenScale;

    protected override void OnStarted()
    {
        _tweenScale = Object.Get<TweenScale>();
        FindParent();
    }

    public void Show(CharacterCom target)
    {
        if (!_parent)
            FindParent();
        _timer = 0;
        _target = target;
        if (UiFollowTarget)
            UiFollowTarget.target = target.characterSkill.mountPointsDic[MountPointType.Body];
        Object.Active = true;
        if (!_tweenScale)
            return;
        var size = Vector3.One * ((SizeBaseOnTarget ? target.characterHealth.skinRadius : .6f) * ScaleFactor);
        (_tweenScale.From, _tweenScale.To) = (size, size * .7f);
        _tweenScale.Reset();
        _tweenScale.Play();
    }

    /// <summary>Moves the marker to the HUD layer and hides it.</summary>
    public void FindParent()
    {
        if (!UI.Ins || !UI.Tip)
            return;
        Place.Parent = UI.HUD.Place;
        _parent = UI.Tip.Place;
        Place.LocalScale = Vector3.One;
        Object.Active = false;
    }

    protected override void OnFrame()
    {
        _timer += Engine.Time.Delta;
        if (!_target || !_target.characterHealth.isAlive || _timer >= Time)
            Object.Active = false;
    }
}
