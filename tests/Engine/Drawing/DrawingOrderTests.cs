/*
 * Checks the order in which renderers are drawn and when a renderer counts as seen. The first test
 * sorts Drawable values without drawing, while the second runs frames and watches IsVisible.
 */
namespace Tests;

public class DrawingOrderTests : GameTest
{
    sealed class Dot : Renderer;

    static Dot Make(string name, int layer = 0, int order = 0, int queue = 3000, float z = 0)
    {
        var dot = new SceneObject(name).Add<Dot>();
        dot.Place.Position = new Vector3(0, 0, z);
        (dot.SortingLayer, dot.SortingOrder) = (layer, order);
        dot.Material.Queue = queue;
        return dot;
    }

    [Fact]
    public void Layer_then_order_then_queue_then_distance()
    {
        // Each name is the expected place. "1" leads by its layer despite order 9, and "8" is last
        // despite order -5. In queue 2000 the nearer goes first (z 10 before 30), in queue 3000
        // the farther (z 20 before 10).
        Dot[] dots =
        [
            Make("8", layer: 1, order: -5), Make("7", order: 2), Make("6", order: 1, z: 10), Make("5", order: 1, z: 20),
            Make("3", queue: 2000, z: 30), Make("4", queue: 3100, z: 99), Make("2", queue: 2000, z: 10), Make("1", layer: -1, order: 9),
        ];
        var drawables = dots.Select((dot, i) => new Drawable(dot, dot.Place.Position.Z, i)).Order();

        Assert.Equal("12345678", string.Concat(drawables.Select(drawable => drawable.Renderer!.Object.Name)));
    }

    [Fact]
    public void Renderers_know_whether_a_camera_sees_them()
    {
        var camera = new SceneObject().Add<Camera>();
        var mesh = new Mesh();
        mesh.Points.AddRange([Vector3.Zero, Vector3.Up, Vector3.Right]);
        mesh.Changed();
        var renderer = new SceneObject().Add<MeshRenderer>();
        renderer.Mesh = mesh;
        var changes = 0;
        renderer.VisibleChanged += _ => changes++;

        bool SeenAt(Vector3 position)
        {
            renderer.Place.Position = position;
            Frames();
            return renderer.IsVisible;
        }

        Assert.True(SeenAt(new Vector3(0, 0, 10)));
        Assert.False(SeenAt(new Vector3(0, 0, -10)));
        Assert.False(SeenAt(new Vector3(50, 0, 10)));
        Assert.True(SeenAt(new Vector3(0, 0, 10)));
        camera.Mask = ~1;
        Assert.False(SeenAt(new Vector3(0, 0, 10)));
        // The five looks give seen, unseen, unseen, seen, unseen. The second miss changes nothing,
        // which leaves four changes.
        Assert.Equal(4, changes);
    }
}
