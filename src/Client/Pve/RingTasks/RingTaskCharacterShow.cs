using Game;

namespace GameUI;

/// <summary>Draws the walking hero's model into an image on the map.</summary>
public sealed class RingTaskCharacterShow : HeroStageView
{
    /// <summary>Loads a model onto the stage. An angle of 180 degrees makes it face the viewer.</summary>
    public CharacterUIShow Load(string modelName)
    {
        var model = UIInterface.ShowUIHero(modelName, true)!;
        model.Object.GetBelow<Figure>(hidden: true)!.FacesViewer = false;
        Stage.characterPos.LocalAngles = new(0, 180, 0);
        model.Place.SetParent(Stage.characterPos, keepWorld: false);
        model.Place.LocalPosition = Vector3.Zero;
        return model;
    }
}
