/*
 * Checks small pieces of the battlefield and its camera: the picture's fitted shape, a fence, a
 * widening view, delayed particles and trembling ground. Each piece is built alone on a new scene
 * object, except for the footsteps, which need a real fighter with its states.
 */
using Game;

namespace Tests.Battle;

public class FieldPieceTests : BattleTest
{
    /// <summary>
    /// The width or the height limits a 9:16 picture, and the rest is split evenly. 1080 × 2400
    /// allows a height of 1920 and leaves 240 below and above; 1440 × 1920 allows a width of 1080
    /// and leaves 180 at each side.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 1080, 1920)]
    [InlineData(1080, 2400, 0, 240, 1080, 1920)]
    [InlineData(1440, 1920, 180, 0, 1080, 1920)]
    public void Pictures_keep_their_shape(float width, float height, float x, float y, float fitWidth, float fitHeight) =>
        Assert.Equal(new Rect(x, y, fitWidth, fitHeight), FitCameraPixelRect.Fit(width, height, new(9, 16)));

    [Fact]
    public void A_fence_that_is_closed_too_early_closes_from_the_end_of_its_way()
    {
        var fence = new SceneObject("fence").Add<Door_Fence>();
        (fence.openYCurve, fence.closeYCurve, fence.time) = (Curve.Linear(0, 0, 1, -4), Curve.Linear(0, 0, 1, 3), 1);
        fence.Open(false);
        Seconds(.5f);
        Assert.Equal(-2, fence.Place.Position.Y, .1f);
        // Closing halfway, at -2, first jumps to the end of the opening, -4. The closing curve is
        // added to that, so the fence ends at -4 + 3 = -1.
        fence.Close();
        Assert.Equal(-4, fence.Place.Position.Y);
        Seconds(2);
        Assert.Equal(-1, fence.Place.Position.Y, .1f);
    }

    [Fact]
    public void The_view_widens_for_a_while()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Object.Add<FOVTween>();
        FOVTween.StartAnimation(Curve.Linear(0, 60, 1, 80), 1);
        Seconds(.5f);
        Assert.Equal(70, camera.FieldOfView, .5f);
        // Once its second is over, the view must return to 60 and not stay at the curve's last
        // value of 80.
        Seconds(.6f);
        Assert.Equal(60, camera.FieldOfView);
    }

    [Fact]
    public void Particles_wait_for_their_place_and_keep_their_rate()
    {
        var particles = new SceneObject("smoke").Add<Particles>();
        particles.Rate = 7;
        particles.Object.Add<DelayDistanceParticle>();
        Seconds(.3f);
        Assert.Equal(0, particles.Rate);
        // Switched off and on while the rate is held at 0. The component must still give back 7
        // and not take the 0 for the rate to restore.
        particles.Object.Active = false;
        particles.Object.Active = true;
        Seconds(.6f);
        Assert.Equal(7, particles.Rate);
    }

    [Fact]
    public void The_ground_trembles_under_steps_only()
    {
        var shake = new SceneObject("camera").Add<Camera>().Object.Add<CameraShake>();
        var fighter = Fighter(CharacterUnion.Union_2);
        var steps = fighter.Object.Add<FootStepShakeCamera>();
        steps.characterState = fighter.characterState;
        // The first step comes while the fighter stands and must do nothing; the same call shakes
        // the camera once he runs.
        steps.OnFootStep();
        Assert.False(shake.Shaking);
        fighter.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, new Vector3(9, 0));
        steps.OnFootStep();
        Assert.True(shake.Shaking);
    }
}
