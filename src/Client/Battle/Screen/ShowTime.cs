/*
 * Draws the local time anew in each overlay pass, in the corner that timerDirection picks, with
 * text scaled to the screen's height.
 */
namespace Game;

/// <summary>Shows the time of day in a corner of the screen.</summary>
public class ShowTime : Component
{
    public int fontSize = 16;
    public TimerDirection timerDirection;
    public Color color = Color.White;

    protected override void OnOverlay()
    {
        // At a height of 1280 this is 2, so a font size of 16 becomes 32.
        var rate = App.Height / 640f;
        var right = timerDirection is TimerDirection.rightUp or TimerDirection.rightDown;
        var up = timerDirection is TimerDirection.leftUp or TimerDirection.rightUp;
        var area = new Rect(right ? App.Width - 100 * rate : 100 * rate, up ? 100 : App.Height - 100, 100 * rate, 20 * rate);
        Overlay.Label(area, App.LocalNow.ToString("HH:mm:ss"), (int)(fontSize * rate), color);
    }
}
