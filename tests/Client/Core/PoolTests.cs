/*
 * Checks how Pool lends instances of a template and takes them back. Spawn hands out the one that
 * has waited longest and makes a new one when none waits, Despawn switches an instance off and
 * queues it, and Clean drops both kinds. The pool is found by name until its object is destroyed.
 */
using QarnUtility;

namespace Tests;

public class PoolTests : GameTest
{
    readonly SceneObject template = new("Spark");
    readonly Pool pool;

    public PoolTests()
    {
        // The owner is switched on only after _name is set, so the pool has its name by the time
        // it becomes active.
        var owner = new SceneObject { Active = false };
        pool = owner.Add<Pool>();
        pool._name = "effect";
        owner.Active = true;
    }

    [Fact]
    public void The_one_that_waits_longest_comes_first()
    {
        var (a, b) = (Pool.GetPool("effect").Spawn(template), pool.Spawn(template, new(1, 2, 3)));
        Assert.Equal(new Vector3(1, 2, 3), b.Place.Position);
        Assert.True(pool.ContainActiveIns(template));

        pool.Despawn(a);
        pool.Despawn(b);
        Assert.False(pool.ContainActiveIns(template));
        Assert.False(a.Active);

        Assert.Same(a, pool.Spawn(template));
        Assert.Same(b, pool.Spawn(template));
        Assert.True(a.Active);
    }

    [Fact]
    public void What_comes_back_twice_is_destroyed_and_not_handed_out_again()
    {
        var instance = pool.Spawn(template);
        pool.Despawn(instance);
        // The first return left the instance in the queue and the second destroys it, so the next
        // Spawn has to skip a dead entry.
        pool.Despawn(instance);
        Assert.Contains("没有找到回收实例对应的列表", TakeError());

        Assert.NotSame(instance, pool.Spawn(template));
        Assert.Contains("回收池中的一个实例为空", TakeError());
    }

    [Fact]
    public void Cleaning_leaves_nothing_behind()
    {
        var (used, waiting) = (pool.Spawn(template), pool.Spawn(template));
        pool.Despawn(waiting);
        pool.Clean(destroy: true);
        Frames();

        Assert.False(used || waiting);
        Assert.True(pool.Spawn(template));
    }

    [Fact]
    public void A_pool_leaves_with_its_scene()
    {
        pool.Object.DestroyNow();
        Assert.Throws<KeyNotFoundException>(() => Pool.GetPool("effect"));
    }
}
