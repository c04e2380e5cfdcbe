using GameUI;

namespace Game;

/// <summary>Owns a fighter's life bar and spawns the numbers and words that float over the fighter.</summary>
public class DisplayHUD : Component
{
    /// <summary>The latest texts of numbers, by their hash. A fight repeats few values, so it soon formats none.</summary>
    static readonly (long Value, string? Text)[] written = new (long, string?)[2048];

    /// <summary>The top of hair, hat or horns, over which the bar floats and texts appear.</summary>
    public Place target;

    /// <summary>The point over a bare head.</summary>
    public Place head;

    /// <summary>The point between eyes and mouth.</summary>
    public Place face;
    public HUDProgressBase? mHPProgress;

    /// <summary>The name of another player's hero, or of one whom the player doesn't know yet.</summary>
    HUDName? guestName;
    CharacterHealth characterHealth = null!;
    readonly HUDTally loss = new(), gain = new();

    /// <summary>What he has lost by what the player has pressed. The number of no other blow takes its place.</summary>
    readonly HUDTally pressed = new();

    double saidAt = double.NegativeInfinity;

    static GameObjectManager Templates => GameObjectManager.Ins;

    public void SetCharacterHealth(CharacterHealth characterHealth) => this.characterHealth = characterHealth;

    /// <summary>A fighter keeps its bar when its attributes are applied again.</summary>
    /// <param name="isNeedHide">The bar shows only for a moment after each change.</param>
    public HUDProgressBase InitProgress(HeroInfo heroInfo, SceneObject progressHUD, bool isNeedHide)
    {
        if (!mHPProgress)
        {
            mHPProgress = Pool.SpawnHUD(progressHUD, UI.HUD.Place).Get<HUDProgressBase>()!;
            mHPProgress.Place.LocalScale = Vector3.One;
            mHPProgress.Place.ToBack();
        }
        (mHPProgress.followTargetCom!.target, mHPProgress.followTargetCom.Point) = (target, () => Crown);
        mHPProgress.isNeedHided = isNeedHide;
        mHPProgress.Watch(characterHealth);
        mHPProgress.InitHeroInfo(heroInfo);
        return mHPProgress;
    }

    protected override void OnDestroyed()
    {
        if (mHPProgress)
            Pool.ReleaseHUD(mHPProgress.Object);
        if (guestName)
            Pool.ReleaseHUD(guestName.Object);
    }

    public void ShowHud()
    {
        if (mHPProgress)
            mHPProgress.Object.Active = true;
    }

    public void HideHud()
    {
        if (mHPProgress)
            mHPProgress.Object.Active = false;
        if (guestName)
            guestName.Object.Active = false;
    }

    internal CharacterRenderer Body => characterHealth.characterRenderer;

    /// <summary>The point over which his bar and his numbers stay while he nods. It follows him when he leaps or bends down.</summary>
    internal Vector3 Crown => Body.Standing + (raised ?? target.Position - Body.Standing);

    /// <summary>From the ground under him to the point over his head, once he has been seen.</summary>
    Vector3? raised;

    protected override void OnLateFrame()
    {
        const float pace = 2, nods = .3f;
        if (!characterHealth)
            return;
        if (Body.HasFallen)
            HideHud();
        var now = target.Position - Body.Standing;
        var way = ((raised ?? now) - now) * (1 - Math.Min(pace * Time.RealDelta, 1));
        raised = now + way * Math.Min(1, nods / Math.Max(way.Length, nods));
    }

    /// <summary>Where the camera sees the fighter's face, in shares of the picture.</summary>
    public Rect FaceIn(Camera camera)
    {
        // From the point over the head down to the chin, and across the face, in world units.
        const float faceHeight = .75f, faceWidth = .55f;
        var top = camera.WorldToViewport(head.Position);
        var height = top.Y - camera.WorldToViewport(head.Position - camera.Place.Up * faceHeight * head.WorldScale.Y).Y;
        var width = height * faceWidth / faceHeight * App.Height / App.Width;
        return new(top.X - width / 2, top.Y - height, width, height);
    }

    /// <summary>Where the camera sees the fighter's eyes, nose and mouth, in shares of the picture.</summary>
    internal Rect FeaturesIn(Camera camera)
    {
        const float radius = .16f;
        var at = camera.WorldToViewport(face.Position);
        var height = 2 * (at.Y - camera.WorldToViewport(face.Position - camera.Place.Up * radius * face.WorldScale.Y).Y);
        var width = height * App.Height / App.Width;
        return new(at.X - width / 2, at.Y - height / 2, width, height);
    }

    public void InitNickName(string nickName)
    {
        if (mHPProgress is HUDCharacterProgress bar)
            bar.InitName(nickName);
    }

    /// <summary>Shows a name under the fighter's ring until his HUD is hidden.</summary>
    /// <param name="layer">Where the name is drawn if the HUD layer is closed.</param>
    public void ShowNameBelow(string name, Place? layer = null, float scale = 1) => ShowName(name, layer ? layer : UI.HUD.Place, scale, () => Ring, isOver: false);

    /// <summary>Shows a name over the fighter's head until his HUD is hidden.</summary>
    internal void ShowNameAbove(string name) => ShowName(name, UI.HUD.Place, 1, () => Crown, isOver: true);

    void ShowName(string name, Place layer, float scale, Func<Vector3> point, bool isOver)
    {
        SceneObject? template = Templates.guestNamePrefab;
        if (!template)
            return;
        if (!guestName)
            guestName = Pool.SpawnHUD(template, layer).Get<HUDName>()!;
        guestName.Object.Active = true;
        guestName.Place.LocalScale = Vector3.One * scale;
        guestName.Place.ToBack();
        guestName.Write(name, Body, point, isOver);
    }

    /// <summary>The edge of the ring under him that is nearest to the viewer.</summary>
    Vector3 Ring
    {
        get
        {
            const float radius = .5f;
            return Camera.Main is var camera && camera ? Body.Standing - Vector3.Cross(camera.Place.Right, Vector3.Up) * (radius * Body.Size) : Body.Standing;
        }
    }

    /// <summary>Whether no words and numbers float over the fighter.</summary>
    internal bool IsQuiet { get; set; }

    /// <summary>Lets his name flare up, so that one notices who does something great.</summary>
    public void FlareName()
    {
        if (guestName)
            guestName.Object.GetBelow<TweenScale>(hidden: true)!.Replay();
    }

    public void SetKillCount(int killCount)
    {
        if (mHPProgress is HUDCharacterProgress bar)
            bar.SetKillCount(killCount);
    }

    public bool IsMyHero() => characterHealth.characterState.union == CharacterUnion.Union_2;

    /// <param name="extra">Whether this is extra damage on top of a hit.</param>
    /// <param name="isDie">Whether the hit is an instant kill.</param>
    public void LessHP(float value, bool critical, bool extra, bool isDie)
    {
        if (float.IsInfinity(value) || isDie && !critical && !extra)
            ShowOneHitKill();
    }

    public void AddHP(float value, bool critical, CharacterCom? curer = null) =>
        CountHealing(critical ? Templates.addHPHUDCriticalPrefab : Templates.addHPHUDPrefab, value, curer);

    public void ShowMiss() => Say(Templates.missHUDPrefab);

    public void ShowOneHitKill() => SayNow(Templates.oneHitKillHUDPrefab);

    public void ShowMImmunity() => Say(Templates.mImmunityHUDPrefab);
    public void ShowPImmunity() => Say(Templates.pImmunityHUDPrefab);
    public void ShowName() => Say(Templates.hud_name_prefab);

    /// <summary>Adds to the number of this moment. Of slight healing only the bar tells.</summary>
    void CountHealing(SceneObject? template, float value, CharacterCom? by)
    {
        const float least = 1.5f;
        if (!template || IsQuiet || !HUDText.IsLayerShown || gain.Outshines(value, by ? by.c : null))
            return;
        gain.Add(value, by ? by.c : null);
        var hits = HitScale.InHits(characterHealth, gain.Sum, heals: true);
        if (gain.Sum < 1 || hits < least)
            return;
        var size = SizeOf(hits);
        if (HUDSpace.IsOutshone(gain, size))
            size = Minor; // One looks at one number at a time, also when a whole team is struck.
        gain.Show(template, target, Text((long)gain.Sum), size);
    }

    /// <summary>Writes what a blow has taken from him until now, or that it has killed him whatever life was left.</summary>
    internal void Tell(Hit hit, bool isPressed = false)
    {
        SceneObject? template = hit.Look switch
        {
            HitLook.Execution => Templates.oneHitKillHUDPrefab,
            _ when IsMyHero() => Templates.lessAllyHPHUDPrefab,
            HitLook.Critical => Templates.lessHPCriticalHUD_Prefab,
            HitLook.Extra => Templates.lessHPExtraHUDPrefab,
            _ => Templates.heavyHUDPrefab,
        };
        if (!template || IsQuiet || !HUDText.IsLayerShown || hit.Damage < 1)
            return;
        var number = hit.Look == HitLook.Execution ? template!.Get<HUDText>()!.txtHUD.Value : Text(-(long)hit.Damage);
        var size = SizeOf(HitScale.InHits(characterHealth, hit.Damage));
        if (isPressed)
            pressed.Show(template!, target, number, Math.Max(size, Medium)); // The player looks for it among all others.
        else
            loss.Show(template!, target, number, size);
    }

    internal const int Small = 48;
    const int Minor = 40, Medium = 64;

    static int SizeOf(float hits)
    {
        const int large = 76;
        return hits < HitScale.Notable ? Small : hits < HitScale.Notable * 2 ? Medium : large;
    }

    static string Text(long number)
    {
        ref var known = ref written[number & (written.Length - 1)];
        if (known.Value != number)
            known = (number, $"{number:+0;-0}");
        return known.Text!;
    }

    /// <summary>Lets a word float up, unless the fighter has just said one. The words of a whole team would hide it.</summary>
    /// <param name="word">Null for the template's own.</param>
    public void Say(SceneObject? template, string? word = null)
    {
        const float rest = 2.5f;
        if (!template || IsQuiet || Body.IsUnseen || Time.Now - saidAt < rest)
            return;
        if (HUDText.Spawn(template, target, word))
            saidAt = Time.Now;
    }

    /// <summary>For what matters more than the word that the fighter may just have said.</summary>
    internal void SayNow(SceneObject? template, string? word = null)
    {
        saidAt = double.NegativeInfinity;
        Say(template, word);
    }

    /// <summary>Says why what the player has pressed comes to nothing, unless one can read that over him already.</summary>
    internal void Explain(string word)
    {
        if (!HUDSpace.Says(word, over: this))
            SayNow(Templates.refusalHUDPrefab, word);
    }
}
