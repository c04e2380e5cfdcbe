namespace GameUI;

/// <summary>Puts an effect on a widget: drawn just above the widget's canvas, and hidden when the widget has faded out.</summary>
public class UIEffect_LoadOnStart : Component
{
    public SceneObject? effectTemplate;

    /// <summary>The effect instance. One that the template already provides is left unchanged.</summary>
    public SceneObject? goEffect;

    /// <summary>The parent of the effect. It defaults to the component's own object.</summary>
    public Place? parent;
    public bool isCheckActive;

    /// <summary>Follows the transparency of <see cref="widParent"/>.</summary>
    public bool isCheckAlpha = true;
    public int addSortingOrder = 1;
    public Group? widParent;
    public Canvas? panel;
    public readonly List<Renderer> renderers = [];

    /// <summary>While this is true, the effect stays hidden whatever the transparency is.</summary>
    protected virtual bool IsHeldBack => false;

    protected override void OnStarted()
    {
        if (!parent)
            parent = Place;
        if (!widParent)
            widParent = parent.Object.GetAbove<Group>();
        panel = parent.Object.GetAbove<Canvas>();
        if (goEffect || !effectTemplate)
            return;
        goEffect = effectTemplate.Clone(parent);
        goEffect.Place.LocalPosition = parent is RectPlace { Area: var area } ? new(area.X + area.Width / 2, area.Y + area.Height / 2) : Vector3.Zero;
        goEffect.Place.LocalRotation = Quaternion.Identity;
        goEffect.Place.LocalScale = Vector3.One;
        if (panel)
            SetCanvas(panel);
        if (isCheckActive)
            goEffect.Active = true;
    }

    /// <summary>The widget may have moved under another canvas.</summary>
    protected override void OnEnabled()
    {
        if (panel)
            UpdateCanvas(parent!.Object.GetAbove<Canvas>());
    }

    protected override void OnFrame()
    {
        if (widParent && isCheckAlpha)
            Show(widParent.Alpha != 0 && !IsHeldBack);
    }

    protected void Show(bool shown)
    {
        if (goEffect)
            goEffect.Active = shown;
    }

    /// <summary>Draws the effect above this canvas and below those that lie over it.</summary>
    public void SetCanvas(Canvas canvas)
    {
        panel = canvas;
        renderers.Clear();
        if (!goEffect)
            return;
        goEffect.SetLayerBelow(canvas.Object.Layer);
        goEffect.GetAllBelow(renderers);
        foreach (var renderer in renderers)
            (renderer.SortingLayer, renderer.SortingOrder) = (canvas.SortingLayer, canvas.Order + addSortingOrder);
    }

    public void UpdateCanvas(Canvas? canvas)
    {
        if (canvas && canvas != panel)
            SetCanvas(canvas);
    }
}
