using System.Collections;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A cell of a floor. Walls, traps and face-down cards act by themselves; the others hand over to their event.</summary>
public sealed class MazeCard : Component
{
    const string Atlas = "UI_Atlas_Maze";
    const float ShakeSeconds = .3f, ShakeWidth = 15;
    const float CrackSeconds = 1.5f, CrackWidth = 5;
    const float ShakesPerSecond = 10;

    static readonly Color Embers = new(1, .35f, .1f, 0);

    public Image imgIcon;
    public Text txtKind;
    public Image imgCleared;
    public Image imgRewarded;

    /// <summary>The light on a box that is still closed.</summary>
    public SceneObject goGlow;
    public SceneObject BossEffect;
    public SceneObject BossWinEffect;

    /// <summary>Takes the clicks and the focus while the card can be picked.</summary>
    public SceneObject goPick;

    /// <summary>The degrees a second of the flip.</summary>
    public float RotateSpeed = 100;
    public TweenScale tweenScale;
    public TweenScale twnFadeScale;
    public TweenGroupAlpha twnFadeAlpha;
    public TweenTurn tweRotation;

    CardItemEvent itemEvent = new();

    public event Action<MazeCard>? OnSelected;
    public event Action<bool>? OnSetRayCast;

    /// <summary>The code from the floor's grid.</summary>
    public int GetMazeTypeInt { get; private set; }
    public MazeType GetMazeType => MazeCardFactory.TypeOf(GetMazeTypeInt);

    /// <summary>The column, from 1.</summary>
    public int Index { get; private set; }
    public int Row { get; private set; }

    /// <summary>The monster was beaten, or the box opened, in an earlier run through the floor.</summary>
    public bool IsFightOrRewarded { get; private set; }

    /// <summary>The numbers by which the server knows a monster and a box.</summary>
    public int CurrentWave { get; private set; }
    public int BoxId { get; private set; }

    public float FadeTime => twnFadeScale.Duration;

    static MazeChallenge Board => MazeChallenge.instance!;

    public void SetData(int type, int index, int row)
    {
        IsFightOrRewarded = false;
        Index = index;
        Row = row;
        Object.Name = $"{row}-{index}";
        itemEvent = MazeCardFactory.CreateCardItemEvent(type);
        SetImage(type);
    }

    void SetImage(int code)
    {
        GetMazeTypeInt = code;
        if (code == 0)
            imgIcon.Color = imgIcon.Color.WithAlpha(0);
        else
            imgIcon.Sprite = AtlasManager.GetSprite(Atlas, $"{Atlas}_{Math.Max(code, -1)}");
        BossEffect.Active = GetMazeType == MazeType.Boss && Row == Board.CurrentLine;
        txtKind.Value = GetMazeType switch
        {
            MazeType.Way => "通路",
            MazeType.Monster => "小妖",
            MazeType.RewardBox => "宝箱",
            MazeType.Trap => "陷阱",
            MazeType.Boss => "大妖",
            _ => "",
        };
    }

    /// <summary>Numbers a box or a monster, and asks the server whether it is done with.</summary>
    /// <param name="onDone">Runs when that is known, or the request has failed.</param>
    public void CheckState(Action? onDone = null)
    {
        var asking = itemEvent;
        if (GetMazeType == MazeType.RewardBox)
            Client.Maze.GetMazeBoxInfo(BoxId = ++Board.CurrentRewardIndex, (_, opened) => Mark(imgRewarded, opened));
        else if (GetMazeType == MazeType.Monster)
            Client.Maze.GetMazeMonsterInfo(CurrentWave = Board.CurrentMonster(Index), (_, beaten) => Mark(imgCleared, beaten));
        else
            onDone?.Invoke();

        void Mark(Image mark, bool isDone)
        {
            // The card may show another cell by now.
            if (!this || itemEvent != asking)
                return;
            mark.Object.Active = IsFightOrRewarded = isDone;
            goGlow.Active = GetMazeType == MazeType.RewardBox && !isDone;
            onDone?.Invoke();
        }
    }

    /// <param name="isFirst">A remote control starts on it.</param>
    public void SetRaycast(bool flag, bool isFirst)
    {
        if (goPick.Get<FocusItem>() is { } focus)
            focus.ForceFirstFocus = isFirst;
        goPick.Active = flag;
    }

    public void Pick()
    {
        AudioController.Instance.PlayUISfx(AudioName.Maze_SelectCard);
        OnSetRayCast?.Invoke(false);
        OnSelected?.Invoke(this);
    }

    /// <param name="onDone">Gets whether the player moves, and whether a trap moves him.</param>
    public void DoCardEvent(Action<bool, bool> onDone)
    {
        switch (GetMazeType)
        {
            case MazeType.CantSee:
                StartRoutine(Rotate(onDone));
                break;
            case MazeType.NoWay:
                StartRoutine(Shake(ShakeSeconds, ShakeWidth, () =>
                {
                    TextTip.Show("此路不通！");
                    onDone(false, false);
                }));
                break;
            case MazeType.Trap:
                StartRoutine(Spin(onDone));
                break;
            default:
                itemEvent.SelectedFinished(passes => onDone(passes, false), this);
                break;
        }
    }

    IEnumerator Rotate(Action<bool, bool> onDone)
    {
        for (var angle = 0f; angle < 180; angle += Time.Delta * RotateSpeed)
        {
            if (angle > 90 && GetMazeTypeInt < 0)
                SetImage(-GetMazeTypeInt);
            Place.LocalAngles = new(0, Math.Min(angle, 180 - angle), 0);
            yield return Wait.Frame;
        }
        SetImage(Math.Abs(GetMazeTypeInt));
        Place.LocalAngles = Vector3.Zero;
        yield return Wait.Seconds(.5f);
        Board.JudgeSideCardType();
        CheckState(() => DoCardEvent(onDone));
    }

    IEnumerator Shake(float seconds, float width, Action onDone)
    {
        var originWallPos = Place.LocalPosition;
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            Place.LocalPosition = originWallPos + new Vector3(width * MathF.Sin(time * ShakesPerSecond * MathF.Tau), 0);
            yield return Wait.Frame;
        }
        Place.LocalPosition = originWallPos;
        onDone();
    }

    IEnumerator Spin(Action<bool, bool> onDone)
    {
        MazeChallengeBoard.instance!.TrapEffect.Active = true;
        for (Restart(tweRotation); tweRotation.Active;)
            yield return Wait.Frame;
        TextTip.Show("进入陷阱，莫名其妙又来到起点！");
        onDone(true, true);
    }

    static void Restart(Tween tween)
    {
        tween.Reset();
        tween.Play();
    }

    public void StartScaleTween(float scaleFactor)
    {
        tweenScale.From = Place.LocalScale;
        tweenScale.To = Place.LocalScale + Vector3.One * scaleFactor;
        Restart(tweenScale);
    }

    /// <summary>A monster burns away; other cards swell and fade.</summary>
    public void FadeAway()
    {
        HideMarks();
        Restart(twnFadeAlpha);
        if (GetMazeType == MazeType.Monster)
            StartRoutine(Burn(FadeTime));
        else
            Restart(twnFadeScale);
    }

    IEnumerator Burn(float seconds)
    {
        for (var time = 0f; time < seconds; time += Time.Delta)
        {
            imgIcon.Color = Maths.Blend(Color.White, Embers, time / seconds);
            yield return Wait.Frame;
        }
    }

    /// <summary>The card of the beaten boss trembles and bursts.</summary>
    public void FightBossEffect(Action onDone)
    {
        StartRoutine(Burn(CrackSeconds));
        StartRoutine(Shake(CrackSeconds / 2, CrackWidth, () => BossWinEffect.Active = true));
        CallLater(onDone, CrackSeconds);
    }

    void HideMarks() => imgCleared.Object.Active = imgRewarded.Object.Active = goGlow.Active = false;

    /// <summary>Puts the card away for another cell.</summary>
    public void ReSet()
    {
        StopRoutine();
        HideMarks();
        SetRaycast(false, isFirst: false);
        tweenScale.Active = twnFadeScale.Active = twnFadeAlpha.Active = tweRotation.Active = false;
        twnFadeAlpha.Reset();
        Place.LocalAngles = Vector3.Zero;
        itemEvent = new();
        Object.Active = BossWinEffect.Active = false;
    }
}
