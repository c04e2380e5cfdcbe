using Game;

namespace GameUI;

/// <summary>A place far from any battlefield where a camera draws one hero into a texture for a screen.</summary>
public class HeroStage : Component
{
    const float Height = 300, Spacing = 20;
    const int Places = 16;

    static int made;

    public Camera characterCamera;

    /// <summary>Models hang below it; turning it turns the model.</summary>
    public Place characterPos;

    public static T Create<T>(string path) where T : HeroStage
    {
        var stage = UResources.Load<SceneObject>(path)!.Clone(new(made++ % Places * Spacing, Height, 0), Quaternion.Identity);
        stage.SurvivesScenes = true;
        stage.SetLayerBelow(Layers.Number("uiHero"));
        return stage.Get<T>()!;
    }

    /// <summary>Makes a texture that fits the image, and lets the image show it.</summary>
    public static RenderTexture TextureFor(RawImage image)
    {
        var size = image.Rect.Size * Math.Max(1, Window.Scale);
        var texture = CommonUtil.CreateTexture((int)size.X, (int)size.Y);
        image.Texture = texture;
        return texture;
    }

    /// <summary>Readies a fighter's model for a screen: it stands at ease, looks straight ahead and cheers when it is tapped.</summary>
    public static void Dress(CharacterUIShow model)
    {
        model.Object.GetBelow<Figure>(hidden: true)!.FacesViewer = false;
        var animator = model.characterState.animator;
        animator.Replace("stand", AnimationClip.Find("ease"));
        animator.Replace("uishow", animator.ClipIn("stand"));
        animator.Replace("idle", model.show);
    }

    public void SetTexture(RenderTexture texture) => characterCamera.Target = texture;
}
