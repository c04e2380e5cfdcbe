namespace Tour;

/// <summary>What a verb acts on: a shown text, an object's name or field, or an object or component itself.</summary>
readonly record struct Element(string? Word, SceneObject? Object)
{
    public static implicit operator Element(string word) => new(word, null);
    public static implicit operator Element(SceneObject? o) => new(null, o ? o : throw Missing());
    public static implicit operator Element(Component? component) => new(null, component ? component.Object : throw Missing());

    static WalkFailure Missing() => new("The element is null or destroyed. Get it anew after its screen was reopened.");

    public override string ToString() => Word is null ? Sight.PathOf(Object!) : $"\"{Word}\"";
}
