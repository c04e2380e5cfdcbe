namespace GameUI;

/// <summary>A band of light that flows over the picture on the same object.</summary>
public sealed class ItemFlowLight : Component
{
    const float DefaultSpeed = 1.17f;

    /// <summary>Seconds until <see cref="VisibleShader"/> shows the light.</summary>
    public float flowLightDelayTime;

    /// <summary>Seconds until the light hides itself; 0 keeps it on.</summary>
    public float diableDelayTime;
    public Material? flowMat;

    /// <summary>Only a light whose template names its picture can be hidden.</summary>
    public Image? img;

    Material? mat;

    public float isVisible { get; private set; }

    protected override void OnDisabled() => DisVisibleShader();

    public void SetShader(float r, float g, float b, float a, float flowHight, float flowSpeedX = DefaultSpeed)
    {
        DelayVisible();
        if (!mat)
            return;
        mat.Set("_RaisedValue", flowHight);
        mat.Set("_FlashColor", new Color(r, g, b, a));
        mat.Set("_FlashSpeedX", flowSpeedX);
    }

    public void VisibleShader() => CallLater(DelayVisible, flowLightDelayTime);

    /// <summary>Shows the light with the values of <see cref="flowMat"/>.</summary>
    public void DelayVisible()
    {
        if (!flowMat)
            return;
        isVisible = 1;
        mat = new(flowMat);
        mat.Set("_Visibility", isVisible);
        Object.Get<Widget>()!.Material = mat;
        if (diableDelayTime != 0)
            DisVisiable();
    }

    public void DisVisiable() => CallLater(DisVisibleShader, diableDelayTime);

    public void DisVisibleShader()
    {
        if (!img || !mat)
            return;
        isVisible = 0;
        mat.Set("_Visibility", isVisible);
        mat = null;
        img.Material = null;
    }
}
