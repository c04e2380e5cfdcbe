namespace Engine;

/// <summary>A canvas or a renderer with its place in the drawing order of a camera.</summary>
readonly struct Drawable : IComparable<Drawable>
{
    public readonly Renderer? Renderer;
    public readonly Canvas? Canvas;
    readonly int layer, order, queue, index;
    readonly float distance;

    public Drawable(Renderer renderer, float distance, int index)
    {
        (Renderer, this.index) = (renderer, index);
        (layer, order, queue) = (renderer.SortingLayer, renderer.SortingOrder, renderer.SharedMaterial.Queue);

        // What is seen through is drawn from the farthest on; what is solid from the nearest, so that it hides the rest.
        this.distance = queue >= Material.FirstTransparent ? -distance : distance;
    }

    /// <summary>Canvases lie behind the renderers of their own layer and order.</summary>
    public Drawable(Canvas canvas, int index)
    {
        (Canvas, this.index) = (canvas, index);
        (layer, order, queue, distance) = (canvas.SortingLayer, canvas.Order, Material.FirstTransparent, float.NegativeInfinity);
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
