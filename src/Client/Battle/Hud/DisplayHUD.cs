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

    /// <summary>The name under the feet of another player's hero, or of one whom the player doesn't know yet.</summary>
    HUDName? guestName;
    CharacterHealth characterHealth = null!;
    readonly HUDTally loss = new(), gain = new();

    double saidAt = double.NegativeInfinity;

    static GameObjectManager Templates => GameObjectManager.Ins;

    public void SetCharacterHealth(CharacterHealth characterHealth)
    {
        this.characterHealth = characterHealth;
        characterHealth.doDeath += _ => HideHud();
    }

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
        mHPProgress.followTargetCom!.target = target;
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

    /// <summary>Shows a name under the fighter's feet until his HUD is hidden.</summary>
    /// <param name="layer">Where the name is drawn if the HUD layer is closed.</param>
    public void ShowNameBelow(string name, Place? layer = null, float scale = 1)
    {
        SceneObject? template = Templates.guestNamePrefab;
        if (!template || !UI.Ins)
            return;
        if (!guestName)
            guestName = Pool.SpawnHUD(template, layer ? layer : UI.HUD.Place).Get<HUDName>()!;
        guestName.Object.Active = true;
        guestName.Place.LocalScale = Vector3.One * scale;
        guestName.Place.ToBack();
        guestName.Write(name, this, characterHealth.characterRenderer, isAmongControls: layer);
    }

    /// <summary>Whether a number tells now what a blow has just taken from him.</summary>
    internal bool TellsOfLoss => loss.IsRead;

    /// <summary>Whether one still reads what he has lost.</summary>
    internal bool ShowsLoss => loss.IsSeen;

    /// <summary>Whether no words and numbers float over the fighter.</summary>
    internal bool IsQuiet { get; set; }

    /// <summary>Lets the name under his feet flare up, so that one notices who does something great.</summary>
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
    /// <param name="isBlow">Whether one sees a blow that deals it. Of all other losses only the bar tells.</param>
    public void LessHP(float value, bool critical, bool extra, bool isDie, CharacterCom? murderer = null, bool isBlow = true)
    {
        const float leastCritical = .8f;
        if (float.IsInfinity(value) || isDie && !critical && !extra)
            ShowOneHitKill();
        else if (!isBlow && LeadingBlow.Applies)
            return;
        else if (IsMyHero())
            Count(loss, Templates.lessAllyHPHUDPrefab, -1, value, murderer);
        else if (critical && HitScale.InHits(characterHealth, value) >= leastCritical)
            Count(loss, Templates.lessHPCriticalHUD_Prefab, -1, value, murderer, isCritical: true);
        else
            Count(loss, extra ? Templates.lessHPExtraHUDPrefab : Templates.lessHPHUDPrefab, -1, value, murderer, heavy: Templates.heavyHUDPrefab);
    }

    public void AddHP(float value, bool critical, CharacterCom? curer = null) =>
        Count(gain, critical ? Templates.addHPHUDCriticalPrefab : Templates.addHPHUDPrefab, 1, value, curer);

    public void ShowMiss() => Say(Templates.missHUDPrefab);

    public void ShowOneHitKill()
    {
        saidAt = double.NegativeInfinity;
        Say(Templates.oneHitKillHUDPrefab);
    }

    public void ShowMImmunity() => Say(Templates.mImmunityHUDPrefab);
    public void ShowPImmunity() => Say(Templates.pImmunityHUDPrefab);
    public void ShowName() => Say(Templates.hud_name_prefab);

    /// <summary>
    /// Adds to the number of this moment. Numbers tell of what one sees: the leading blow, what a great demon does, and whoever has the stage. Of all other blows
    /// only the bars tell.
    /// </summary>
    /// <param name="sign">-1 for damage, 1 for healing.</param>
    /// <param name="heavy">The look of a number that isn't small, if it has one of its own.</param>
    void Count(HUDTally tally, SceneObject? template, int sign, float value, CharacterCom? by, bool isCritical = false, SceneObject? heavy = null)
    {
        const float scratch = .25f, least = 1.5f, small = HitScale.Notable, medium = 6, great = 12;
        const int several = 2, large = HUDSpace.Large, middling = HUDSpace.Middling, little = 42;
        var isOfStage = HighLightCamera.Lands(by);
        if (HighLightCamera.IsTaken && !isOfStage)
            return;
        var isGreat = isOfStage && sign < 0 && LeadingBlow.AmongTeams;
        var leads = isGreat || sign < 0 && LeadingBlow.Joins(by, characterHealth);
        if (sign < 0 && !leads && LeadingBlow.Applies && characterHealth.Object.Get<BossGestures>() && !isOfStage)
            return;
        tally.Add(value, isCritical, by ? by.c : null);
        tally.IsOfStage = isOfStage;
        var hits = HitScale.InHits(characterHealth, tally.Sum, heals: sign > 0);
        var isFelt = leads || sign < 0 && by && by!.Object.Get<BossGestures>() is { Lands: true };
        var isBeside = sign < 0 && !isFelt && !isOfStage && LeadingBlow.Applies && !(by && by!.characterRenderer.IsGiant);
        if (isBeside || !template || IsQuiet || hits < least && !isFelt || tally.Sum < 1 || !HUDText.IsLayerShown)
            return;
        if (isFelt)
            hits = hits < scratch ? hits : Math.Max(hits * 2, small); // Everybody looks at it.
        else if (!isOfStage)
            hits = HitScale.InHits(characterHealth, tally.Greatest, heals: sign > 0);
        else if (sign < 0 && !IsMyHero() && !HUDSpace.HasLargeNumber(tally, large))
            hits = Math.Max(hits * 2, medium); // A great skill writes at least one large number.
        var size = hits < small ? little : hits < medium ? middling : hits < great ? large : 92;
        if (GameModeGlory.Ins is { } && size >= middling) // Nothing else is to be read there.
            size = Math.Max(size, large);
        // What strikes a whole team writes one large number, and small ones beside it. Between two teams, each whom a great skill strikes has his own.
        var others = HUDSpace.CountOthers(tally);
        if (isGreat)
            size = HUDSpace.HasLargeNumber(tally, large) ? middling : large;
        else if (!leads && hits < great && (others >= several || LeadingBlow.AmongTeams && LeadingBlow.IsSeen))
            size = little;
        else if (!leads && HUDSpace.HasLargeNumber(tally, large))
        {
            if (hits < medium)
                return;
            size = Math.Min(size, middling);
        }
        if (heavy && size >= middling)
            template = heavy;
        tally.Show(template, target, Text(sign * (long)tally.Sum), size, leads, givesWay: !leads && (hits < small || others >= several && hits < great),
            after: isOfStage && LeadingBlow.Applies ? Volley.Flight : 0);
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
        if (!template || IsQuiet || Time.Now - saidAt < rest)
            return;
        saidAt = Time.Now;
        if (word == null)
            HUDText.Spawn(template, target);
        else
            HUDText.Spawn(template, target, word);
    }
}
