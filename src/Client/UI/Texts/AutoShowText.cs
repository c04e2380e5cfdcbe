/*
 * Counts real seconds and reveals one more text per interval, while the earlier ones stay visible.
 * Each enabling restarts at the first text, and disabling hides them.
 */
namespace GameUI;

/// <summary>Shows one text after the other, then all for a moment, and begins again.</summary>
public class AutoShowText : Component
{
    public TweenScale[] texts = [];
    public float interval = .4f;
    int index;
    float timer;

    protected override void OnCreated() => Hide();
    protected override void OnDisabled() => Hide();

    protected override void OnEnabled()
    {
        (index, timer) = (0, 0);
        PlayText();
    }

    protected override void OnFrame()
    {
        // Catches up after a long frame; interval must be above 0, or the loop would not end.
        for (timer += Time.RealDelta; timer > interval; timer -= interval)
            PlayText();
    }

    public void PlayText()
    {
        // With 3 texts, index 3 only waits, and index 4 hides them and shows the first.
        if (index > texts.Length)
        {
            Hide();
            index = 0;
        }
        if (index < texts.Length)
        {
            texts[index].Object.Active = true;
            texts[index].Play();
        }
        index++;
    }

    void Hide()
    {
        foreach (var text in texts)
        {
            text.Reset();
            text.Object.Active = false;
        }
    }
}
