namespace Engine;

/// <summary>A component that changes the triangles of the widget on its object each time they are made.</summary>
public interface IMeshEffect
{
    void Change(WidgetMesh mesh);
}
