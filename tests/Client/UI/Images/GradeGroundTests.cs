/*
 * Lets a component build a frame image and its GradeGround during the late step of a frame, then
 * checks that the ground already has the sprite for the grade in the frame's sprite name, here 3.
 */
using GameClient;
using GameUI;
using ZorvPlugin.UI;

namespace Tests;

public sealed class GradeGroundTests : ClientTest
{
    sealed class Latecomer : Component
    {
        internal GradeGround? Made;

        protected internal override void OnLateFrame()
        {
            // OnLateFrame runs again in later frames, so this keeps the pair from being made
            // twice.
            if (Made)
                return;
            var frame = SceneObject.NewRect("frame", Place).Add<Image>();
            frame.Sprite = AtlasManager.GetSprite(UIData.RuneStoneFrameName + 3);
            Made = SceneObject.NewRect("ground", Place).Add<GradeGround>();
            Made.Frame = frame;
        }
    }

    [Fact]
    public void A_cell_that_appears_late_in_a_frame_has_its_colour_at_once()
    {
        var cell = SceneObject.NewRect("cell", UI.Dialog.GetLayer(0)).Add<Latecomer>();
        Frames();
        Assert.Equal("grade-3-back", cell.Made!.Sprite?.Name);
    }
}
