namespace Engine;

/// <summary>The alpha of the object's <see cref="Engine.Group"/>, which is added when there is none.</summary>
public sealed class TweenGroupAlpha : Tween<float>
{
    Group? group;

    public override float Current { get => Branch.Alpha; set => Branch.Alpha = value; }

    Group Branch => group ? group : group = Object.GetOrAdd<Group>();

    protected override void Show(float eased, bool finished) => Current = Maths.Blend(From, To, eased);
}
