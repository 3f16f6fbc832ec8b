/*
 * Borrows PooledThings from an ObjectPoolManager and follows them through release, reuse and
 * removal. A test sets IsOver, and the pool takes the thing back in a later step of the stage, not
 * at once. The last test uses the same stage for something separate, the choice of a layer by name
 * or number.
 */
using System.Numerics;
using Brannock.ObjectLayer;
using Brannock.ObjectPool;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class ObjectPoolTests : IDisposable
{
    private readonly SteppedStage stage = new();
    private readonly ObjectPoolManager pool = new SceneObject("Pool").AddComponent<ObjectPoolManager>();
    private readonly PooledThing template;

    public ObjectPoolTests()
    {
        template = SceneObject.CreateTemplate("Thing").AddComponent<PooledThing>();
        // Different from the default, so that a reused thing shows whether its place was put back.
        template.Transform.LocalPosition = new Vector3(1, 2, 3);
        stage.Jump(0.1);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void WhatHasDoneItsWorkIsHandedOutAgain()
    {
        var first = pool.RequestObject<PooledThing>(template, thing => Assert.True(thing!.IsActive));
        var second = pool.RequestObject<PooledThing>(template);
        Assert.NotSame(first, second);
        first.Transform.LocalPosition = default;
        first.IsOver = true;
        Assert.True(first.SceneObject.IsActive);
        stage.Jump(0.1);
        Assert.Equal((false, true), (first.SceneObject.IsActive, second.SceneObject.IsActive));
        Assert.Same(first, pool.RequestObject<PooledThing>(template));
        Assert.Equal(new Vector3(1, 2, 3), first.Transform.LocalPosition);

        // What was destroyed with the object on which it lay does not come back.
        first.IsOver = true;
        stage.Jump(0.1);
        first.SceneObject.Destroy();
        Assert.True(pool.RequestObject<PooledThing>(template).SceneObject.IsActive);
        // Clear also destroys what is still at work, as the second thing is.
        pool.Clear();
        Assert.True(second.IsDestroyed);
    }

    [Theory]
    [InlineData(100, 0, 100, 100)]
    [InlineData(101, 0, 50, 99)]
    [InlineData(101, 60, 60, 99)]
    [InlineData(120, 120, 120, 120)]
    public void ALargePoolLosesIdleObjectsByAndBy(int size, int atWork, int left, int leftAfterOneSecond)
    {
        var things = Enumerable.Range(0, size).Select(_ => pool.RequestObject<PooledThing>(template)).ToList();
        // Those before atWork stay in use. In the second row all 101 are idle and the pool shrinks
        // to 50; in the third the 60 at work are kept, though they are more than 50.
        things.Skip(atWork).ToList().ForEach(thing => thing.IsOver = true);
        stage.Jump(0.01);
        Assert.Equal(size, things.Count(thing => thing.Exists()));
        stage.Jump(0.01);
        // The first step takes the idle ones back, the second drops one of them. Exactly 100 is
        // not yet too many, and with all 120 at work there is nothing to drop.
        Assert.Equal(size == left ? size : size - 1, things.Count(thing => thing.Exists()));
        for (var i = 0; i < 11; i++)
            stage.Jump(0.09);
        // 11 * 0.09 = 0.99 seconds cost just one more, so 101 has become 99. Once begun, the
        // shrinking goes on below 100.
        Assert.Equal(leftAfterOneSecond, things.Count(thing => thing.Exists()));
        // Thirty seconds are enough for the remaining 49 to go one by one.
        for (var i = 0; i < 300; i++)
            stage.Jump(0.1);
        Assert.Equal(left, things.Count(thing => thing.Exists()));
    }

    [Fact]
    public void TheRearmostLayerStandsInForMissingOnes()
    {
        using var log = new LogLines();
        var layers = new SceneObject("Layers").AddComponent<ObjectLayerLevel>();
        layers.LayerList.AddRange(from name in (string[])["Back", "Middle", "Front"] select new SceneObject(name, layers.SceneObject).Transform);
        Assert.Same(layers.LayerList[2], layers.GetLayer(LayerLevelName.Front));
        Assert.Same(layers.LayerList[1], layers.GetLayer("Middle"));
        Assert.Equal("", log.Take());
        // The list runs from back to front with 0 to 2, so 3 is outside; the answer is the first
        // layer and a line in the log, not an exception.
        Assert.Same(layers.LayerList[0], layers.GetLayer(3));
        Assert.Equal("Layer list out of range", log.Take());
    }
}
