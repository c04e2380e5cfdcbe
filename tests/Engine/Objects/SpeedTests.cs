/*
 * Guards the cost of a running scene: a steady frame must not allocate, and a move must touch just
 * the places below it. Mover and Clicker together exercise physics steps, events, routines, timers
 * and position changes in each frame.
 */
using System.Collections;

namespace Tests.Objects;

public class SpeedTests : GameTest
{
    class Mover : Component
    {
        protected internal override void OnPhysicsStep() => Place.Turn(new(0, 1, 0));

        protected internal override void OnFrame()
        {
            Place.Position += new Vector3(Time.Delta, 0, 0);
            foreach (var child in Place.Children)
                child.Object.Get<Clicker>()!.Clicked.Raise();
        }
    }

    class Clicker : Component
    {
        public readonly Event Clicked = new();
        public int Clicks;

        protected internal override void OnEnabled()
        {
            Clicked.Add(() => Clicks++);
            StartRoutine(Blink());
            CallLater(() => Clicks++, 0, every: .01f);
        }

        IEnumerator Blink()
        {
            while (true)
            {
                // Clicks grows with each frame's event, so this writes a really new position
                // instead of one that could be skipped as equal.
                Place.LocalPosition = new(0, Clicks, 0);
                yield return Wait.Seconds(.05f);
                yield return null;
                yield return Wait.EndOfFrame;
            }
        }
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        for (var i = 0; i < 100; i++)
        {
            var parent = new SceneObject("parent");
            parent.Add<Mover>();
            new SceneObject("child", parent.Place).Add<Clicker>();
        }
        // These frames let buffers grow and methods be compiled, so that the measurement sees just
        // the steady state.
        Frames(100);
        Assert.Equal(0, Allocations.Of(() => Frames(100)));
    }

    [Fact]
    public void Only_what_moved_is_worked_out_again()
    {
        Place still = new SceneObject().Place, moving = new SceneObject().Place;
        List<Place> places = [.. Enumerable.Range(0, 1000).Select(i => new SceneObject("", i % 2 == 0 ? still : moving).Place)];
        var versions = places.ConvertAll(place => place.Version);
        moving.LocalPosition = new(1, 0, 0);
        // Odd places hang below the moved parent and gain exactly one version; even ones gain
        // none.
        for (var i = 0; i < places.Count; i++)
            Assert.Equal(versions[i] + i % 2, places[i].Version);
    }
}
