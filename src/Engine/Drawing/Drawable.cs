namespace Engine;

/// <summary>A canvas, renderer or mesh with its sort key for one camera and frame.</summary>
readonly struct Drawable : IComparable<Drawable>
{
    public readonly Renderer? Renderer;
    public readonly Canvas? Canvas;
    public readonly PassingMesh? Mesh;
    readonly int layer, order, queue, index;
    readonly float distance;

    Drawable(int queue, float distance, int index)
    {
        (this.queue, this.index) = (queue, index);

        // Transparent objects are drawn back to front, opaque ones front to back.
        this.distance = queue >= Material.FirstTransparent ? -distance : distance;
    }

    public Drawable(Renderer renderer, float distance, int index) : this(renderer.Queue, distance, index) =>
        (Renderer, layer, order) = (renderer, renderer.SortingLayer, renderer.SortingOrder);

    public Drawable(in PassingMesh mesh, float distance, int index) : this(mesh.Material.Queue, distance, index) => Mesh = mesh;

    /// <summary>Canvases lie behind the transparent renderers of their own layer and order.</summary>
    public Drawable(Canvas canvas, int index)
    {
        (Canvas, this.index) = (canvas, index);
        layer = canvas.SortingLayer;
        order = canvas.Order;
        queue = Material.FirstTransparent;
        distance = float.NegativeInfinity;
    }

    public int CompareTo(Drawable other)
    {
        if (layer != other.layer)
            return layer.CompareTo(other.layer);
        if (order != other.order)
            return order.CompareTo(other.order);
        if (queue != other.queue)
            return queue.CompareTo(other.queue);
        return distance != other.distance ? distance.CompareTo(other.distance) : index.CompareTo(other.index);
    }
}
