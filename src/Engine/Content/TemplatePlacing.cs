/*
 * Applies the attributes that concern an object and its place rather than its components. Apply
 * takes each of them off the node, so the later filling of members doesn't see them, and hands
 * over to PlaceRectangle or PlaceInWorld by the kind of place. The small parsers at the end turn
 * text into values and throw a FormatException for words they don't know. The result tells the
 * reader whether an image may still take its size from its sprite.
 */
namespace Engine;

/// <summary>Handles the attributes that belong to the object itself: its active state, layer, tag and placement.</summary>
static class TemplatePlacing
{
    /// <summary>Removes these attributes from the element and applies them. Returns true if the rectangle got no size.</summary>
    /// <exception cref="TemplateException">A value is invalid.</exception>
    public static bool Apply(TemplateNode node, SceneObject o)
    {
        if (node.Take("active") is { } active)
            o.Active = active.Read<bool>();
        if (node.Take("layer") is { } layer)
            o.Layer = layer.Read(Layer);
        if (node.Take("tag") is { } tag)
            o.Tag = tag.Value;
        var hasNoSize = o.Place is RectPlace rect ? PlaceRectangle(node, rect) : PlaceInWorld(node, o.Place);
        if (node.Take("scale") is { } scale)
            o.Place.LocalScale = scale.Read(Scale);
        if (node.Take("turn") is { } turn)
            o.Place.LocalAngles = turn.Read(Turn);
        return hasNoSize;
    }

    static bool PlaceInWorld(TemplateNode node, Place place)
    {
        // The offset is added to the position, so it must come second: at (1, 2, 3) with offset
        // (0, 1, 0) gives (1, 3, 3).
        if (node.Take("at") is { } at)
            place.LocalPosition = at.Read<Vector3>();
        if (node.Take("offset") is { } offset)
            place.LocalPosition += offset.Read<Vector3>();
        return false;
    }

    static bool PlaceRectangle(TemplateNode node, RectPlace rect)
    {
        var area = node.Take("area");
        var at = node.Take("at");
        var size = node.TakeRectSize();
        // Without a size, 100 by 100 is used wherever the rectangle isn't stretched between two
        // margins.
        var extent = size?.Read<Vector2>() ?? new(100, 100);

        // By default a rectangle fills its parent; with only a size it is centred.
        var isPoint = area is null && at?.Value != "fill" && (at ?? size) is not null;
        // The same point serves as anchor and, unless a pivot is given, as pivot. With "topright"
        // the rectangle's top right corner sits on that of its parent.
        var point = isPoint && at is { } side ? side.Read(Point) : new(.5f, .5f);
        rect.Pivot = node.Take("pivot")?.Read(text => text.Contains(' ') ? (Vector2)TemplateValues.Parse(text, typeof(Vector2), null)! : Point(text)) ?? point;
        if (isPoint)
        {
            // With both anchors on one point nothing stretches, so the offset of the size is the
            // size itself.
            rect.AnchorMin = rect.AnchorMax = point;
            rect.SizeOffset = extent;
            rect.AnchoredPosition = Vector2.Zero;
        }
        else
        {
            // The bottom margin is the low end because y grows upwards. With area "10 20 - 30" and
            // a size of 200 by 50, x has just its left margin: both anchors are 0 and the offsets
            // 10 and 210. For y both margins are given: the anchors are 0 and 1 and the offsets 30
            // and -20, so the height follows the parent.
            var (left, top, right, bottom) = area?.Read(Margins) ?? (0, 0, 0, 0);
            (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
            (var low, var high) = (Vector2.Zero, Vector2.One);
            (low.X, high.X, var minX, var maxX) = Span(left, right, extent.X);
            (low.Y, high.Y, var minY, var maxY) = Span(bottom, top, extent.Y);
            (rect.AnchorMin, rect.AnchorMax) = (low, high);
            (rect.OffsetMin, rect.OffsetMax) = (new(minX, minY), new(maxX, maxY));
        }

        // This must follow the placement above, which sets the position anew. For rectangles a
        // positive y moves down, hence the minus sign, whereas PlaceInWorld adds y as it is.
        if (node.Take("offset")?.Read<Vector3>() is { } offset)
        {
            rect.AnchoredPosition += new Vector2(offset.X, -offset.Y);
            rect.LocalPosition += new Vector3(0, 0, offset.Z);
        }
        // True means that "at" was given without a size, so the 100 by 100 is a mere default.
        return isPoint && size is null;
    }

    /// <summary>
    /// Returns the anchors and offsets between two margins. If one margin is missing, the size is measured from the other.
    /// </summary>
    static (float Low, float High, float Min, float Max) Span(float? low, float? high, float size) => (low, high) switch
    {
        ({ } l, { } h) => (0, 1, l, -h),
        ({ } l, null) => (0, 0, l, l + size),
        (null, { } h) => (1, 1, -h - size, -h),
        _ => (.5f, .5f, -size / 2, size / 2),
    };

    /// <summary>
    /// A "-" stands for a missing margin and becomes null. There must be exactly four words.
    /// </summary>
    static (float?, float?, float?, float?) Margins(string text) =>
        Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), word => word == "-" ? (float?)null : TemplateValues.Float(word)) is [var left, var top, var right, var bottom]
            ? (left, top, right, bottom) : throw new FormatException($"\"{text}\" should be the margins left, top, right and bottom");

    /// <summary>
    /// Points are fractions of the rectangle, with x from the left and y from the bottom.
    /// </summary>
    static Vector2 Point(string text) => text switch
    {
        "topleft" => new(0, 1),
        "top" => new(.5f, 1),
        "topright" => new(1, 1),
        "left" => new(0, .5f),
        "center" => new(.5f, .5f),
        "right" => new(1, .5f),
        "bottomleft" => new(0, 0),
        "bottom" => new(.5f, 0),
        "bottomright" => new(1, 0),
        _ => throw new FormatException($"\"{text}\" is none of topleft, top, topright, left, center, right, bottomleft, bottom, bottomright"),
    };

    /// <summary>
    /// One number scales all three axes, while two leave z at 1: 2 and 3 give (2, 3, 1).
    /// </summary>
    static Vector3 Scale(string text) => TemplateValues.Numbers(text, 1, 3) switch
    {
        [var all] => new(all, all, all),
        [var x, var y] => new(x, y, 1),
        var v => new(v[0], v[1], v[2]),
    };

    /// <summary>One number is the angle around z; three are the angles around x, y and z.</summary>
    static Vector3 Turn(string text) => TemplateValues.Numbers(text, 1, 3) switch
    {
        [var roll] => new(0, 0, roll),
        [var x, var y, var z] => new(x, y, z),
        _ => throw new FormatException($"\"{text}\" should be one number or three"),
    };

    /// <summary>
    /// A number is used as it is. Otherwise the text is a layer's name, for which a negative result
    /// means that there is none.
    /// </summary>
    static int Layer(string text) => int.TryParse(text, out var number) ? number
        : Layers.Number(text) is >= 0 and var named ? named : throw new FormatException($"There is no layer {text}");
}
