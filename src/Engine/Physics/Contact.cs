namespace Engine;

/// <summary>Two colliders that touch; the one of the lower object number comes first.</summary>
readonly record struct Contact(Collider A, Collider B)
{
    public int CompareTo(Contact other) => Physics.Order(A, other.A) is not 0 and var order ? order : Physics.Order(B, other.B);
}
