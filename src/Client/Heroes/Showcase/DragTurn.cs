/*
 * Records the model's angles and the pointer when a press begins, then eases the yaw towards the
 * dragged position.
 */
namespace GameUI;

/// <summary>Turns a model after the pointer while the player drags sideways.</summary>
public sealed class DragTurn
{
    const float DegreesPerPixel = .5f, SmoothTime = .1f;

    Vector3 iniRotation;
    float iniRotateX;
    float currentSpeed;

    public bool IsPress { get; set; }

    /// <summary>Call it every frame.</summary>
    public void Follow(Place model)
    {
        // Recorded whether or not IsPress is set, so the start is known even if the owner sets it
        // later.
        if (Input.PointerPressed)
        {
            iniRotation = model.LocalAngles;
            iniRotateX = Input.Pointer.X;
        }
        if (!IsPress)
            return;
        // With a start yaw of 30, dragging from x 400 to x 300 gives 30 + 100 * .5 = 80.
        var wanted = iniRotation.Y + (iniRotateX - Input.Pointer.X) * DegreesPerPixel;
        var yaw = Maths.SmoothAngle(model.LocalAngles.Y, wanted, ref currentSpeed, SmoothTime);
        model.LocalAngles = new(iniRotation.X, yaw, iniRotation.Z);
    }
}
