namespace GameUI;

/// <summary>A cell of the gallery that shows what a line of text asks for.</summary>
public interface IGallerySample
{
    void Show(string sample);
}
