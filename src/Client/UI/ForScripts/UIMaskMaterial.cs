namespace ZorvPlugin.UI;

/// <summary>A material with hard edges, which discards pixels that are more than half transparent.</summary>
public static class UIMaskMaterial
{
    public static Material UI_Default_Mask_Mat { get; } = Material.Find("UI/Default-Stencil")!;

    public static void SetUIMaskMaterail(Widget image, bool setMat) => image.Material = setMat ? UI_Default_Mask_Mat : null;
    public static bool HasMaterail(Widget image) => image.Material == UI_Default_Mask_Mat;
}
