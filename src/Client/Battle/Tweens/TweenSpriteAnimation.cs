/*
 * Adds up frame time and, when one picture's time has passed, moves an index one step in the
 * current direction and shows that picture. TurnAtEnd decides what happens when the index leaves
 * the list: it wraps, reverses or stops. Play and the public flags control this from outside, and
 * an empty list leaves the image untouched.
 */
namespace Game;

/// <summary>Shows pictures one after the other in the image on its object.</summary>
public class TweenSpriteAnimation : Component
{
    public List<Sprite> SpriteFrames = [];
    public float FPS = 5;
    public bool IsPlaying, Forward = true, AutoPlay, Loop;

    /// <summary>Plays forwards and backwards in turn; needs at least two pictures.</summary>
    public bool PingPong;

    Image ImageSource = null!;
    int currFrame;
    float timer;

    public int FrameCount => SpriteFrames.Count;

    protected override void OnCreated() => ImageSource = Object.Get<Image>()!;

    protected override void OnStarted()
    {
        IsPlaying = AutoPlay;
        Forward |= AutoPlay;
    }

    public void Play() => IsPlaying = Forward = true;
    public void SetFrames(List<Sprite> sprites) => SpriteFrames = sprites;

    protected override void OnFrame()
    {
        if (!IsPlaying || FrameCount == 0)
            return;
        timer += Time.Delta;
        if (timer <= 1 / FPS)
            return;
        // Drops any excess, so a frame advances by one picture at most. At 5 FPS a step comes once
        // more than 0.2 seconds have gathered.
        timer = 0;
        currFrame += Forward ? 1 : -1;
        if (currFrame < 0 || currFrame >= FrameCount)
            TurnAtEnd();
        // Stopping leaves the index outside the list, so it must not be used then.
        if (IsPlaying)
            ImageSource.Sprite = SpriteFrames[currFrame];
    }

    void TurnAtEnd()
    {
        // Loop takes precedence when PingPong is set too.
        if (Loop)
        {
            currFrame = Forward ? 0 : FrameCount - 1;
        }
        else if (PingPong)
        {
            Forward = !Forward;
            // Skips the end picture, which was just shown. With four pictures, index 4 turns back
            // to 2, and index -1 turns to 1.
            currFrame = Forward ? 1 : FrameCount - 2;
        }
        else
        {
            IsPlaying = false;
        }
    }
}
