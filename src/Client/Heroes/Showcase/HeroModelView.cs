/*
 * Subclasses pass a hero to ShowModelOf, which remembers it and calls ShowHero unless the effect
 * is playing. ShowHero presents a model it has already loaded, or starts a load that ends in
 * OnLoaded. That stores the model by prefab name and calls ShowHero again if the hero is still
 * wanted. The models hang on the shared stage, but this view owns and destroys them.
 */
using Game;

namespace GameUI;

/// <summary>Loads heroes' models, keeps them while the view lives, and shows one on the <see cref="CharacterShow"/> stage.</summary>
public abstract class HeroModelView : Component, IPointerClick
{
    /// <summary>Shown while a model loads.</summary>
    public SceneObject? goLoad;

    /// <summary>While this animation plays no model is shown; its end calls <see cref="ShowHero"/>.</summary>
    public UIEffectDialog? uiEffect;

    /// <summary>The drag area, which takes touches once a model shows.</summary>
    public Group? boxCollider;

    /// <summary>The camera takes the model's createOffset instead of its offset.</summary>
    public bool isCreate;
    public CharacterUIShow? iCharacterUIShow;

    readonly Dictionary<string, CharacterUIShow> showHeros = [];
    BaseHeroData? heroData;

    protected void ShowModelOf(BaseHeroData data)
    {
        if (iCharacterUIShow)
        {
            // The same hero just becomes visible again, for instance after HidHero; another hero
            // hides the old model, which stays loaded.
            iCharacterUIShow.Object.Active = data == heroData;
            if (data == heroData)
                return;
            iCharacterUIShow = null;
        }
        heroData = data;
        if (!uiEffect || !uiEffect.IsPlaying)
            ShowHero();
    }

    public void ShowHero()
    {
        if (heroData == null)
            return;
        if (goLoad)
            goLoad.Active = true;
        // The anchor is shared and keeps the turn of the last drag, so it is set straight for the
        // next hero.
        CharacterShow.Shared.characterPos.LocalAngles = Vector3.Zero;
        // An inactive view only remembers the hero; a later ShowHero call can still present it.
        if (!Object.ActiveInTree)
            return;
        var name = heroData.Prefab;
        if (showHeros.TryGetValue(name, out var model))
            Present(model, heroData);
        else
            UIInterface.ShowUIHeroAsync(name, loaded => OnLoaded(name, loaded));
    }

    void Present(CharacterUIShow model, BaseHeroData hero)
    {
        var stage = CharacterShow.Shared;
        iCharacterUIShow = model;
        // Set each time, because heroes of different ranks may share a prefab and therefore one
        // model.
        model.characterRenderer.TextureIndex = hero.InitRank;
        model.characterRenderer.InitTexture();
        model.Object.Active = true;
        stage.ShowBackdrop(hero.Career.CareerType);
        // A zero offset means the default camera position, even when isCreate is set.
        if (model.offset == Vector3.Zero)
            stage.IniCameraPos();
        else
            stage.SetCameraPos(isCreate ? model.createOffset : model.offset);
        if (goLoad)
            goLoad.Active = false;
        if (boxCollider)
            boxCollider.TakesHits = true;
    }

    void OnLoaded(string name, CharacterUIShow? model)
    {
        if (!model)
        {
            Log.Error($"Prefab:{name} is Null!");
            return;
        }
        // The view may have been destroyed during the load, or the same prefab requested twice
        // before the first load ended; the surplus copy is destroyed.
        if (!this || !showHeros.TryAdd(name, model))
        {
            model.Object.Destroy();
            return;
        }
        HeroStage.Dress(model);
        model.Object.Name = name;
        model.Object.Active = false;
        model.Object.Add<CharacterAnimator>().animator = model.characterState.animator;
        model.Place.SetParent(CharacterShow.Shared.characterPos, keepWorld: false);
        model.Place.LocalPosition = Vector3.Zero;
        model.Place.LocalAngles = model.angle;
        // If A and then B is chosen, A is only stored when it arrives, and B is shown.
        if (name == heroData?.Prefab)
            ShowHero();
    }

    public void HidHero()
    {
        if (iCharacterUIShow)
            iCharacterUIShow.Object.Active = false;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        var model = iCharacterUIShow;
        // A view without a model of its own passes the tap to the model of the first hero choice.
        if (!model && ChooseHeroCamera.instance)
            model = ChooseHeroCamera.instance.cameraRoatate.iCharacterUIShow;
        if (model)
            model.PlayIdleAnimWithAudio();
    }

    protected override void OnDestroyed()
    {
        // The models are not children of the view, so they would outlive it. Some may already be
        // gone, hence the check.
        foreach (var model in showHeros.Values)
            if (model)
                model.Object.Destroy();
        showHeros.Clear();
    }
}
