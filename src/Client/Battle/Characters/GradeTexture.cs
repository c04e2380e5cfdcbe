/*
 * Pairs a grade with its texture, which may be null.
 */
namespace Game;

public class GradeTexture
{
    public int Grade;
    public Texture? Texture;
}
