/*
 * Keeps the one stage that views reach through Shared, which creates it if none exists. Show and
 * Hide switch the backdrop and camera together, while ShowBackdrop picks the picture and the
 * position setters frame the model.
 */
namespace GameUI;

/// <summary>The stage that the hero screens share, with a backdrop for each career.</summary>
public class CharacterShow : HeroStage
{
    static readonly Vector3 iniPos = new(0, 1.1f, 11.5f);

    public SceneObject goBackGround;

    readonly Dictionary<CareerType, Sprite?> heroBgs = [];

    public static CharacterShow? Instance { get; private set; }

    /// <summary>The stage, made on first need.</summary>
    public static CharacterShow Shared => Instance ? Instance : Create<CharacterShow>("HeroShow/CharacterShow");

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        // A stage that is no longer the registered one must not clear its successor.
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    public void Show()
    {
        goBackGround.Active = true;
        characterCamera.Object.Active = true;
        // Without a current hero the last backdrop stays.
        if (CharacterBoard.ShowHeroInfo is { } hero)
            ShowBackdrop(hero.Data.Data.Career.CareerType);
    }

    /// <summary>
    /// Models below characterPos keep their active state; only the drawing stops.
    /// </summary>
    public void Hide()
    {
        goBackGround.Active = false;
        characterCamera.Object.Active = false;
    }

    public void ShowBackdrop(CareerType career)
    {
        // A failed search is stored as well, so a missing picture is searched for and logged once
        // per career, and later calls simply set the empty result.
        if (!heroBgs.TryGetValue(career, out var picture))
        {
            var name = career switch
            {
                CareerType.PAttack => "HeroBg_0",
                CareerType.MAttack => "HeroBg_1",
                _ => "HeroBg_2",
            };
            heroBgs[career] = picture = Sprite.Find(name);
            if (!picture)
                Log.Error("Null HeroBackGround Picture");
        }
        goBackGround.Get<PotSprite>()!.Sprite = picture;
    }

    public void SetCameraPos(Vector3 position) => characterCamera.Place.LocalPosition = position;
    public void IniCameraPos() => SetCameraPos(iniPos);
    public void SetBGPos(Vector3 position) => goBackGround.Place.LocalPosition = position;
}
