namespace GameClient;

/// <summary>One emoji of an <see cref="EmojiAtlas"/>.</summary>
public class EmojiData
{
    public int ID;
    public int PackID = 1;

    /// <summary>With more than one frame the emoji is animated.</summary>
    public int Frame = 1;
    public int FPS = 1;

    /// <summary>The frames; the first one is the still picture.</summary>
    public List<Sprite> Sprite = [];

    public EmojiData() { }

    public EmojiData(int packID, int id, int frame)
    {
        PackID = packID;
        ID = id;
        Frame = frame;
    }

    /// <summary>Where the frames lie in the atlas texture.</summary>
    public List<Rect> Rect => Sprite.ConvertAll(frame => frame.UV);

    /// <summary>The code that stands for the emoji in a text.</summary>
    public string MatchValue => CodeOf(ID);
    public int Length => MatchValue.Length;

    public static string CodeOf(int id) => $"\\{id}";
}
