// The outline of a model that burns away.
uniform float _DissolvePower = 0.0;

void main()
{
    if (cloud(spot * 2.0) < _DissolvePower * 1.1)
        discard;
    result = seen(outlined());
}
