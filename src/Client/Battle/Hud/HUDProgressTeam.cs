namespace Game;

/// <summary>The summed life of a boss or a wave on a battle screen, as coloured segments that empty one after the other.</summary>
public class HUDProgressTeam : HUDBar
{
    static readonly Color[] colors =
        [new(.93f, .17f, .17f), new(1, .55f, 0), new(1, .84f, 0), new(.6f, .8f, .2f), new(.12f, .56f, 1), new(.48f, .41f, .93f)];

    static readonly Color[] centerColors =
        [new(.93f, .51f, .56f), new(1, .89f, .51f), new(1, .96f, .54f), new(.73f, .8f, .73f), new(.2f, 1, .42f), new(1, 1, 1)];

    /// <summary>Counts the segments that are left.</summary>
    public Text? txtCount;
    public Image? imageFore;
    public Image? imageBg;
    public Image? imgCenter;
    public TweenScale? tweenScale;

    /// <summary>Filled by the screen. The segments are fixed in the first frame in which the bar is shown with any.</summary>
    public readonly List<CharacterHealth> characterHealths = [];

    /// <summary>The most life that one segment holds.</summary>
    public int hpSub = 5000;

    static readonly List<HUDProgressTeam> open = [];

    /// <summary>Whether one has seen the last blow, and now sees the winners.</summary>
    internal static bool AreWinnersShown { get; set; }

    /// <summary>Real seconds in which a fight's last blow empties the bar of whom it fells, for all to see.</summary>
    const float Emptying = .75f;

    /// <summary>A boss's bar has a group of its own, with which it stays in the picture of the last blow when all other controls leave.</summary>
    Group? group;

    /// <summary>How much life the last blow takes, and which share of it has gone.</summary>
    float taken, emptied;

    int hpSubCount;
    int curHpMax;
    bool isInit;

    /// <summary>Whether a screen shows the fighter's life on a bar of its own. He needs none over his head then.</summary>
    public static bool ShowsAlone(CharacterHealth health)
    {
        foreach (var bar in open)
            if (bar.characterHealths.Count == 1 && ReferenceEquals(bar.characterHealths[0], health))
                return true;
        return false;
    }

    public void InitBossIcon(EnemyDef enemy)
    {
        if (!iconCareer)
            return;
        var icon = enemy.GetIcon().Content;
        iconCareer.Object.Active = icon.IsValid;
        if (icon.IsValid)
            iconCareer.Sprite = AtlasManager.GetSprite(icon);
    }

    public void OnTextCountChange()
    {
        if (!tweenScale)
            return;
        tweenScale.Reset();
        tweenScale.Play();
    }

    protected override void OnEnabled()
    {
        open.Add(this);
        group = Object.Get<Group>();
        Refill();
        if (txtCount)
            txtCount.Object.Active = true;
    }

    protected override void OnDisabled()
    {
        open.Remove(this);
        lastRecordHp = Unread;
        isInit = false;
    }

    protected override void OnFrame()
    {
        if (characterHealths.Count == 0)
            return;
        if (!isInit)
        {
            var isToCome = group && characterHealths[0].characterRenderer.IsUnseen; // Nobody sees a great demon's life before himself.
            Place.LocalScale = isToCome ? Vector3.Zero : Vector3.One;
            if (!isToCome)
                Split();
            return;
        }
        var sum = 0f;
        foreach (var health in characterHealths)
            sum += health.HP;
        if (group)
            sum = InLastBlow(sum);
        if (sum != lastRecordHp)
            Show(sum);
        Trail(sum, .075f);
    }

    /// <returns>The life to show.</returns>
    float InLastBlow(float sum)
    {
        group!.IgnoreParents = sum <= 0 && GameManager.ins && GameManager.ins.IsEnding && !AreWinnersShown;
        if (!group.IgnoreParents)
        {
            emptied = 0;
            return sum;
        }
        if (emptied == 0) // A great demon who has fallen before his servants rises for the last blow.
            taken = lastRecordHp > 0 ? lastRecordHp : curHpMax;
        emptied = Math.Min(emptied + Time.RealDelta / Emptying, 1);
        return taken * (1 - emptied);
    }

    void Split()
    {
        var total = (int)characterHealths.Sum(health => health.HPMax);
        hpSubCount = Math.Max(1, (int)Math.Ceiling((double)total / hpSub));
        curHpMax = Math.Max(1, total / hpSubCount);
        isInit = true;
    }

    void Show(float sum)
    {
        // What the division into segments leaves over belongs to the first one.
        var left = Math.Clamp((int)MathF.Ceiling(sum / curHpMax), 1, hpSubCount);
        ShowChange(sum, curHpMax, Math.Clamp(sum / curHpMax - (left - 1), 0, 1));
        ShowCount(left, sum > 0);
        if (imageFore)
            imageFore.Color = colors[left % colors.Length];
        if (imgCenter)
            imgCenter.Color = centerColors[left % colors.Length];
        if (imageBg)
            imageBg.Color = left == 1 ? Color.Black : colors[(left - 1) % colors.Length];
    }

    void ShowCount(int left, bool alive)
    {
        if (!txtCount)
            return;
        var text = $"x{left}";
        if (txtCount.Value != text)
        {
            txtCount.Value = text;
            OnTextCountChange();
        }
        if (!alive)
            txtCount.Object.Active = false;
    }
}
