using Game;

namespace GameUI;

/// <summary>Tells beside the world boss for a moment which floor he has risen to. It makes way for the name of a great skill, which is as large.</summary>
public sealed class FloorSign : Component
{
    /// <summary>For how long it can be read, and how it falls into its place: from how much larger, and in which time.</summary>
    const float Seconds = 1.6f, Raised = .7f, Falling = .12f;

    /// <summary>
    /// Where its middle stands, in shares of the picture: in the sky between his arms and his life bar, so that he is seen whole. A wide picture has room
    /// for a smaller one there, under the level in the bar.
    /// </summary>
    static Vector2 Sky => App.Television ? new(.668f, .872f) : new(.535f, .857f);
    static float Size => App.Television ? .66f : 1;

    public Text Words;

    float clock;

    internal static void Show(int floor)
    {
        if (HUDText.IsLayerShown && HUDSpace.GreatName is null && UResources.Load<SceneObject>("UI/HUD/Floor") is var template && template)
            Pool.SpawnHUD(template, UI.HUD.Place).Get<FloorSign>()!.Write(floor);
    }

    void Write(int floor)
    {
        var (at, size) = ((Sky - new Vector2(.5f, .5f)) * new Vector2(App.Width, App.Height), Object.Rect!.Size * Size);
        Words.Value = $"Lv.{floor}";
        Place.LocalPosition = new(at.X, at.Y);
        HUDSpace.Claim(Object, new(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
        clock = 0;
        Fall();
    }

    protected override void OnFrame()
    {
        clock += Time.Delta;
        if (clock < Seconds && HUDSpace.GreatName is null)
            Fall();
        else
            Pool.ReleaseHUD(Object);
    }

    void Fall()
    {
        var left = 1 - Maths.Clamp01(clock / Falling);
        Place.LocalScale = Vector3.One * (Size * (1 + Raised * left * left));
    }

    protected override void OnDisabled() => HUDSpace.TakeAway(Object);
}
