using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>A label that draws the codes of usable emoji as their pictures. Other codes stay as they were typed.</summary>
public sealed partial class TextSharp : Text
{
    /// <summary>The size of an emoji in font sizes.</summary>
    const float picMultiple = 1.2f;
    const string replaceStr = "<quad size=fontSize width=1 hight=1/>";

    static readonly TextLayout layout = new();

    /// <summary>The textures of the emoji in the mesh. Glyph pages count from 0 up, these from -1 down.</summary>
    readonly List<Texture?> emojiPages = [];

    /// <summary>The text with a placeholder for each emoji.</summary>
    public string RcacheText { get; private set; } = "";

    public override float PreferredWidth => Measure(dealInput(), 0).X;
    public override float HeightFor(float width) => Measure(dealInput(), width).Y;

    [GeneratedRegex(@"\\[0-9]+")]
    private static partial Regex EmojiCode();

    /// <summary>The same text for labels that draw no pictures.</summary>
    public static string InWords(string text) => EmojiCode().Replace(text, static code => Client.Emoji.MatchEmoji(code.Value) is null ? code.Value : "[表情]");

    string dealInput()
    {
        if (!Value.Contains('\\'))
            return RcacheText = Value;
        MatchEmoji(Value);
        return RcacheText;
    }

    /// <summary>Sets <see cref="RcacheText"/> and returns the emoji by the positions of their placeholders in it.</summary>
    public Dictionary<int, EmojiData> MatchEmoji(string str)
    {
        var placeholder = replaceStr.Replace("fontSize", $"{(int)(Size * picMultiple)}");
        var found = new Dictionary<int, EmojiData>();
        var offset = 0;
        RcacheText = EmojiCode().Replace(str, code =>
        {
            if (Client.Emoji.MatchEmoji(code.Value) is not { } emoji)
                return code.Value;
            found[code.Index + offset] = emoji;
            offset += placeholder.Length - code.Length;
            return placeholder;
        });
        return found;
    }

    protected override Texture? PageTexture(int page) => page < 0 ? emojiPages[~page] : base.PageTexture(page);

    protected override void Fill(WidgetMesh mesh)
    {
        var emojis = MatchEmoji(Value);
        if (emojis.Count == 0)
        {
            base.Fill(mesh);
            return;
        }
        emojiPages.Clear();
        layout.Place(RcacheText, SettingsFor(Rect.Size));
        for (var i = 0; i < RcacheText.Length; i++)
        {
            var quad = CollectionsMarshal.AsSpan(layout.Vertices).Slice(i * 4, 4);
            // Where the text is cut off, the dots may have taken a placeholder's place.
            var isPlaceholder = quad[0].Position.Y - quad[3].Position.Y >= Size * PixelsPerUnit;
            if (isPlaceholder && emojis.TryGetValue(i, out var emoji))
                ShowPicture(quad, emoji);
            foreach (ref var corner in quad)
                corner.Position /= PixelsPerUnit;
            mesh.AddQuad(quad[0], quad[1], quad[2], quad[3]);
        }
    }

    /// <param name="quad">Clockwise from the upper left.</param>
    void ShowPicture(Span<Vertex> quad, EmojiData emoji)
    {
        var uv = emoji.Rect[0];
        quad[0].UV = new(uv.X, uv.Top);
        quad[1].UV = new(uv.Right, uv.Top);
        quad[2].UV = new(uv.Right, uv.Y);
        quad[3].UV = new(uv.X, uv.Y);
        foreach (ref var corner in quad)
        {
            corner.Color = Color.White.WithAlpha(Color.A);
            corner.Page = ~emojiPages.Count;
        }
        emojiPages.Add(emoji.Sprite[0].Texture);
    }
}
