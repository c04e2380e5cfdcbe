using Game;

namespace GameUI;

/// <summary>Pops up the stars of a victory one by one and then flies them to their places.</summary>
public sealed class FinishStar : Component
{
    const int Popping = 0, Waiting = 1, Finished = -1;

    public StarTween[] boomStar = [];

    /// <summary>The stars shown at the final positions.</summary>
    public SceneObject[] stars = [];
    public Place starTip;

    /// <summary>The empty places of all stars, for fights that give any.</summary>
    public SceneObject places;

    /// <summary>Seconds between stars, and seconds until they fly.</summary>
    public float starInterval, timeStep1;

    /// <summary>How far to the left the tip goes in the end.</summary>
    public float offsetX;

    float curTime;
    int starCount, starIndex, step;

    protected override void OnStarted()
    {
        starCount = Client.Game.GameInfo.ClearRank;
        places.Active = starCount > 0;
    }

    protected override void OnFrame()
    {
        if (step == Finished)
            return;
        if (step == Popping)
        {
            if (curTime > starInterval * starIndex)
            {
                if (starIndex < starCount)
                    boomStar[starIndex].Object.Active = true;
                starIndex++;
            }
            if (starIndex >= starCount)
                step = Waiting;
        }
        else if (curTime >= timeStep1)
        {
            for (var i = 0; i < starCount; i++)
                boomStar[i].Step = 2;
            EndDisplayStar();
            step = Finished;
        }
        curTime += Time.RealDelta;
    }

    public void EndDisplayStar()
    {
        starTip.LocalPosition = new(-offsetX, 0, 0);
        for (var i = 0; i < starCount; i++)
            stars[i].Active = true;
    }
}
