namespace ZorvPlugin.UI;

/// <summary>The look with hard edges: of a picture, what is more than half transparent is left away.</summary>
public static class UIMaskMaterial
{
    public static Material UI_Default_Mask_Mat { get; } = Material.Find("UI/Default-Stencil")!;

    public static void SetUIMaskMaterail(Widget image, bool setMat) => image.Material = setMat ? UI_Default_Mask_Mat : null;
    public static bool HasMaterail(Widget image) => image.Material == UI_Default_Mask_Mat;
}
