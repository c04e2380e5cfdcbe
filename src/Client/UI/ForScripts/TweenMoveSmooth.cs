namespace GameUI;

/// <summary>Moves two panels apart and together again, softly.</summary>
public class TweenMoveSmooth : Component
{
    const float mDiffOffset = .1f;

    enum Step { Ready, Apart, Back }

    public SceneObject go1, go2;
    public Vector2 moveOffset;

    /// <summary>About how many seconds each way takes.</summary>
    public float speedFactor = 2;

    Vector2 mMoveSpeed1, mMoveSpeed2, mDesPos1, mDesPos2, mOrignPos1, mOrignPos2;
    Step mMoveStep;

    /// <summary>Starts or pauses the motion. It becomes false when the motion ends.</summary>
    public bool IsPlay { get; set; }

    /// <summary>Called with 1 when the panels are apart and with 2 when they are back.</summary>
    public Action<int>? OnDone { get; set; }

    public RectPlace rectTrans1 => go1.Rect!;
    public RectPlace rectTrans2 => go2.Rect!;
    public Vector2 AnchoredPosGo1 { get => rectTrans1.AnchoredPosition; set => rectTrans1.AnchoredPosition = value; }
    public Vector2 AnchoredPosGo2 { get => rectTrans2.AnchoredPosition; set => rectTrans2.AnchoredPosition = value; }

    public bool IsOver => IsNear(AnchoredPosGo1, mDesPos1) && IsNear(AnchoredPosGo2, mDesPos2);

    public static bool IsNear(Vector2 a, Vector2 b) => MathF.Abs(a.X - b.X) <= mDiffOffset && MathF.Abs(a.Y - b.Y) <= mDiffOffset;

    protected override void OnFrame()
    {
        if (!IsPlay)
            return;
        if (mMoveStep == Step.Ready)
            ActionStep1();
        else if (IsOver && mMoveStep == Step.Apart)
        {
            OnDone?.Invoke(1);
            ActionStep2();
        }
        else if (IsOver)
        {
            OnDone?.Invoke(2);
            OverClean();
        }
        AnchoredPosGo1 = Maths.Smooth(AnchoredPosGo1, mDesPos1, ref mMoveSpeed1, speedFactor);
        AnchoredPosGo2 = Maths.Smooth(AnchoredPosGo2, mDesPos2, ref mMoveSpeed2, speedFactor);
    }

    /// <summary>Moves the panels to both sides of the first panel's position.</summary>
    public void ActionStep1()
    {
        mMoveStep = Step.Apart;
        (mOrignPos1, mOrignPos2) = (AnchoredPosGo1, AnchoredPosGo2);
        (mDesPos1, mDesPos2) = (AnchoredPosGo1 - moveOffset, AnchoredPosGo1 + moveOffset);
    }

    public void ActionStep2()
    {
        mMoveStep = Step.Back;
        (mDesPos1, mDesPos2) = (mOrignPos1, mOrignPos2);
    }

    public void OverClean()
    {
        mMoveStep = Step.Ready;
        IsPlay = false;
    }
}
