using System.Collections;

namespace GameUI;

/// <summary>The icon that flies to a new function's entry. The entry makes room for it meanwhile and appears when it lands.</summary>
public sealed class NewFuncAnimationItem : Component
{
    const float RoomSeconds = .1f;

    public TweenPosition? tweenPosition;
    public TweenScale? tweenScale;
    public Text? txtName;
    public Image? imgBk;
    public Image imgIcon;
    public FuncAnimationType Type;

    /// <summary>The size of the target in its menu.</summary>
    public LayoutSize? layout { get; private set; }

    Group? canvasGroup;
    float preferredHeight, duration;

    protected override void OnCreated()
    {
        if (!tweenPosition)
            tweenPosition = Object.Get<TweenPosition>()!;
        if (!tweenScale)
            tweenScale = Object.Get<TweenScale>()!;
        tweenPosition.World = true;
    }

    public void SetMainData(SceneObject target, string name, Sprite? icon)
    {
        SetCityData(target, icon);
        if (txtName)
            txtName.Value = name;
        layout = target.GetOrAdd<LayoutSize>();
        canvasGroup = target.GetOrAdd<Group>();
        canvasGroup.Alpha = 0;
        preferredHeight = layout.PreferredHeight;
    }

    /// <param name="target">Not used here: <see cref="Play"/> gets the place to which the icon flies.</param>
    public void SetCityData(SceneObject target, Sprite? icon) => imgIcon.Sprite = icon;

    public void Play(Vector3 position, Action? onDone)
    {
        tweenPosition!.Finished.Clear(); // Drops the callback of the previous flight.
        if (onDone is not null)
            tweenPosition.Finished.Add(onDone);
        (tweenPosition.From, tweenPosition.To) = (Place.Position, position);
        foreach (var tween in (ReadOnlySpan<Tween>)[tweenPosition, tweenScale!])
        {
            tween.Reset();
            tween.Play();
        }
        duration = tweenPosition.Duration;
        if (Type == FuncAnimationType.MainBoard)
            StartRoutine(MakeRoom(layout!));
    }

    IEnumerator MakeRoom(LayoutSize layout)
    {
        duration += RoomSeconds;
        for (var passed = 0f; passed <= duration; passed += Time.Delta)
        {
            layout.PreferredHeight = Maths.Blend(0, preferredHeight, passed / duration);
            yield return null;
        }
        canvasGroup!.Alpha = 1;
        layout.PreferredHeight = preferredHeight;
        if (UnlockFuncAnimation.instance is { } animation)
        {
            Object.Active = false;
            animation.goEffect.Active = false;
        }
    }

    /// <summary>Has no effect unless a hot patch supplies one.</summary>
    public void SetInitPos(Vector3 position) { }
    public Vector3 GetTargetPos() => Vector3.Zero;
}
