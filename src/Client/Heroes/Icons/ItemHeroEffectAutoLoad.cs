namespace GameUI;

/// <summary>Loads the grade effect of a hero icon or an item icon when the icon first needs it.</summary>
public class ItemHeroEffectAutoLoad : Component
{
    /// <summary>Stretches a new effect over the frame, behind the frame's other children.</summary>
    /// <returns>An ItemEffect or a <see cref="HeroIconGradeEffect"/>.</returns>
    public Component LoadEff(bool isItemEff, Place frame)
    {
        var template = UResources.Load<SceneObject>(isItemEff ? "GradeEffect/ItemEffect" : "GradeEffect/HeroGradeEff")!;
        var effect = UI.CopyInstance(frame, template);
        var rect = effect.Rect!;
        rect.ToBack();
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.SizeOffset = Vector2.Zero;
        // The template's root element is the effect.
        return effect.Components.First(part => part is not Engine.Place);
    }
}
