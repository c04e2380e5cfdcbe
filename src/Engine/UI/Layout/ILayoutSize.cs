namespace Engine;

/// <summary>A component that tells a layout how large it wants to be; less than 0 means no opinion.</summary>
public interface ILayoutSize
{
    float MinWidth { get; }
    float MinHeight { get; }
    float PreferredWidth { get; }
    float PreferredHeight { get; }
    float FlexibleWidth { get; }
    float FlexibleHeight { get; }
}
