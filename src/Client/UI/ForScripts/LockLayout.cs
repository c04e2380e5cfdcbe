/*
 * Adds locks when more are asked for than exist, and switches surplus ones off instead of removing
 * them.
 */
namespace GameUI;

/// <summary>Shows a number of locks, cloning the first one as needed.</summary>
public class LockLayout : Component
{
    public SceneObject[] lockImgs = [];

    public void SetLayout(int count)
    {
        if (lockImgs.Length < count)
            GenerateLockImg(count - lockImgs.Length);
        // The last ones are shown: of 5 locks with a count of 2, only indices 3 and 4 are active.
        for (var i = 0; i < lockImgs.Length; i++)
            lockImgs[i].Active = i >= lockImgs.Length - count;
    }

    public void GenerateLockImg(int addCount)
    {
        var old = lockImgs.Length;
        Array.Resize(ref lockImgs, old + addCount);
        // The lock at index 0 is the template, so it must exist beforehand.
        for (var i = old; i < lockImgs.Length; i++)
            lockImgs[i] = lockImgs[0].Clone(Place);
    }
}
