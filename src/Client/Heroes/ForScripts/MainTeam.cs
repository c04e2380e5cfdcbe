using Game;

namespace GameUI;

/// <summary>Shows the campaign team as figures on stands, with a ray of light over each empty stand. Scripts drive it.</summary>
public sealed class MainTeam : Singleton<MainTeam>
{
    const int Stands = 3;

    static readonly Dictionary<string, SceneObject?> CharacterGO = [];

    public List<SceneObject> CharacterPos = [];
    public List<SceneObject> Rays = [];

    readonly SceneObject?[] Characters = new SceneObject?[Stands];
    readonly int[] CharacterID = new int[Stands];

    /// <summary>A figure stays on its stand for as long as its hero keeps the slot.</summary>
    public void ShowCharacters()
    {
        for (var slot = 0; slot < CharacterPos.Count; slot++)
        {
            var hero = Client.Campaign.Team.GetHero(slot);
            var model = Characters[slot];
            if (model && hero?.Data.ID == CharacterID[slot])
            {
                model.Active = true;
                continue;
            }
            if (model)
                model.Destroy();
            Characters[slot] = hero == null ? null : MakeModel(hero, CharacterPos[slot].Place);
            CharacterID[slot] = hero?.Data.ID ?? 0;
            Rays[slot].Active = hero == null;
        }
    }

    static SceneObject? MakeModel(HeroInfo hero, Place stand)
    {
        var shown = UIInterface.ShowUIHero(hero.Data.Data.Prefab, true);
        if (!shown)
            return null;
        shown.Place.SetParent(stand, keepWorld: false);
        shown.Place.LocalPosition = Vector3.Zero;
        shown.Place.Rotation = stand.Rotation;
        return shown.Object;
    }

    public void HidCharacters()
    {
        foreach (var ray in Rays)
            ray.Active = false;
        foreach (var (slot, stand) in CharacterPos.Index())
        {
            if (!Characters[slot] && stand.Place.ChildCount > 0)
                Characters[slot] = stand.Place.Child(0).Object;
            if (Characters[slot] is var model && model)
                model.Active = false;
        }
    }

    /// <summary>Returns the template of a model, which is loaded once.</summary>
    public SceneObject? GetCharacter(string name) =>
        CharacterGO.GetValueOrDefault(name) is var known && known ? known : CharacterGO[name] = UResources.Load<SceneObject>(name);

    /// <summary>Scripts may call it; it has no effect.</summary>
    public void ChangeCharacter(int characterNum) { }
}
