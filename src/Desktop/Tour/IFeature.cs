namespace Desktop.Tour;

/// <summary>The screens of one feature. The tour finds every class of this kind and walks them in their order.</summary>
interface IFeature
{
    int Order { get; }

    /// <summary>One call of <see cref="Guide.Screen"/> for each screen.</summary>
    void Walk(Guide guide);
}
