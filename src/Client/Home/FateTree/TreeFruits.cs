namespace GameUI;

/// <summary>The fruit on the tree of the home's isle: one for each planted slot, growing with its waterings.</summary>
public sealed class TreeFruits : Component
{
    const float SmallestScale = .6f;

    public List<SceneObject> fruits = [];

    public void SetData(FateTreeInfo tree)
    {
        foreach (var (fruit, slot) in fruits.Zip(tree.items.Values))
        {
            fruit.Active = slot.HaveItem;
            var growth = slot.IsGrown ? 1 : (float)slot.WaterValue / slot.NeedWaterNum;
            fruit.Place.LocalScale = Vector3.One * float.Lerp(SmallestScale, 1, growth);
        }
    }
}
