namespace GameUI;

/// <summary>Lets the widget of its object be touched inside a polygon only.</summary>
public class PolygonButton : Component, IHitFilter
{
    /// <summary>In the widget's own space, its pivot at 0, 0; without corners the whole widget counts.</summary>
    public List<Vector2> vertices = [];

    public bool IsRaycastLocationValid(Vector2 screenPoint, Camera? camera) =>
        vertices.Count == 0 || Pointers.TryFind(Object.Rect!, screenPoint, camera, out var point) && ImageUtil.Contains(point, vertices);

    bool IHitFilter.IsHit(Vector2 screenPoint, Camera? camera) => IsRaycastLocationValid(screenPoint, camera);
}
