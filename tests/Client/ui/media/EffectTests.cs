/*
 * Plays effects from templates on a running screen and follows them through the callbacks of
 * PlayEffect, one for the unit that begins and one for the end of the whole request. game.Run lets
 * the time pass in which they play, end and go back to be used again. The constructor makes the
 * engine before the manager and runs once, so that both are ready when a test asks for an effect.
 */
using System.Numerics;
using Brannock.Effect;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly GameTemplates templates = new();
    private readonly EffectManager effects;

    public EffectTests()
    {
        game.Make("TestEngine");
        effects = game.Make("EffectManager").GetComponent<EffectManager>()!;
        game.Run();
    }

    public void Dispose() => game.Dispose();

    /// <summary>How many tenths of a second an effect plays at its own speed, and at three times that.</summary>
    [Theory]
    [InlineData("LastingEffect", 9, 3)]
    [InlineData("SparklingEffect", 4, 4)]
    [InlineData("TimedEffect", 5, 5)]
    [InlineData("EffectWithoutArt", 0, 0)]
    [InlineData("EffectWithoutParticles", 0, 0)]
    public void AnEffectPlaysToItsEndAndIsUsedAgain(string name, int slow, int fast)
    {
        var played = new List<EffectUnitBase>();
        Assert.Equal(slow, Play());
        // The switch is static, so it would hold for later plays too if it were not turned off
        // again.
        EffectManager.SetMultiplyPlay(true);
        Assert.Equal(fast, Play());
        EffectManager.SetMultiplyPlay(false);
        Assert.Equal(slow, Play());
        // The three plays got one and the same unit. That needs each play to be over before the
        // next, which the 1.2 seconds allow, as the longest lasts 0.9.
        Assert.Single(played.Distinct());
        Assert.Equal((3, false), (played.Count, played[0].SceneObject.IsActive));

        // The cast cuts off what is left of a tenth, so 0.95 seconds would count as 9. An effect
        // that ends at once gives 0, but its callback still comes.
        int Play()
        {
            var start = Stage.Current.Clock.Time;
            var end = 0.0;
            effects.PlayEffect(null, () => end = Stage.Current.Clock.Time, unit => played.Add(unit!), Template(name));
            game.Run(1.2);
            return (int)((end - start) * 10);
        }
    }

    [Fact]
    public void EffectsGivenTogetherPlayOneAfterAnother()
    {
        var events = "";
        effects.PlayEffect(null, () => events += "end", unit => events += unit!.Name[0], Template("TimedEffect"), Template("LastingEffect"));
        Assert.Equal("T", events);
        game.Run(0.7);
        // The first unit begins within the call. The timed effect ends after about 0.5 seconds and
        // the lasting one then needs 0.9, so at 0.7 the second plays, and by 1.7 the single end
        // has come.
        Assert.Equal("TL", events);
        game.Run(1);
        Assert.Equal("TLend", events);

        // Whoever waits for one that was put on something else goes with that.
        var card = new SceneObject("Card");
        effects.PlayEffect(new EffectTransform { Parent = card.Transform }, () => events += "!", null, Template("LastingEffect"));
        game.Run();
        card.Destroy();
        game.Run();
        Assert.Equal("TLend", events);
    }

    /// <summary>A battle waits for each of them.</summary>
    [Fact]
    public void EachOfManyEffectsCallsBackAlsoWhereThePoolThenThinsThemOut()
    {
        var ended = 0;
        // More than 100 units, the size above which a pool begins to drop idle ones; a dropped
        // unit must not take its callback with it.
        for (var i = 0; i < 110; i++)
            effects.PlayEffect(null, () => ended++, null, Template("TimedEffect"));
        game.Run(1);
        Assert.Equal(110, ended);
    }

    [Fact]
    public void APlacementChangesOnlyWhatItSays()
    {
        var place = new SceneObject("Place").Transform;
        place.Position = new Vector3(5, 0, 0);
        var template = Template("TimedEffect");
        (template.Transform.LocalPosition, template.Transform.LocalScale) = (Vector3.UnitY, new Vector3(2));
        template.Transform.LocalRotation = Angles.ToRotation(new Vector3(0, 0, 90));
        EffectUnitBase? unit = null;
        effects.PlayEffect(new EffectTransform { Parent = place }, null, played => unit = played, template);
        // The placement names a parent alone, so the template's own offset counts from there, (5,
        // 0, 0) + (0, 1, 0), and its scale and rotation stay.
        Assert.Equal((new Vector3(5, 1, 0), new Vector3(2)), (unit!.Transform.Position, unit.Transform.LocalScale));
        Assert.Equal(template.Transform.LocalRotation, unit.Transform.LocalRotation);

        var turned = Angles.ToRotation(new Vector3(0, 90, 0));
        // Position and Rotation are meant in the world: the unit ends up at (1, 1, 1) although its
        // parent stands at X = 5.
        unit.SetEffectTransform(new EffectTransform { Position = Vector3.One, Scale = new Vector3(3), Rotation = turned, layerName = "Far" });
        Assert.Equal((Vector3.One, new Vector3(3), turned, "Far"), (unit.Transform.Position, unit.Transform.LocalScale, unit.Transform.Rotation, unit.SceneObject.Layer));
        game.Run(0.6);
        // The layer was lent for this play. If it stayed "Far", the next user of the unit would
        // inherit it.
        Assert.Equal((false, Layers.Default), (unit.IsActive, unit.SceneObject.Layer));
    }

    [Fact]
    public void TouchesSparkleBeforeTheUI()
    {
        game.Play("down 100 0");
        game.Play("up 200 0");
        var sparkles = Sparkles();
        // Pressing and letting go leave a sparkle each.
        Assert.Equal(2, sparkles.Count);
        // 128 pixels make one unit of the world, so 100 pixels are about 0.78.
        Assert.Equal(100 / 128f, sparkles[0].Transform.Position.X, 0.01f);
        var (front, back) = (UIEffectManager.UIEffectCamera!, UIManager.UICamera!);
        Assert.Equal((true, false), (front.Shows(sparkles[0].SceneObject), back.Shows(sparkles[0].SceneObject)));
        game.Run(1);
        Assert.Empty(Sparkles());

        // From here on the same touch leaves one sparkle instead of two.
        Stage.Current.FindComponent<TapEffectController>()!.SetActiveEffect(true);
        game.Play("down 100 0");
        game.Play("up 200 0");
        Assert.Single(Sparkles());

        // Finished units stay below the manager for later use, so the inactive ones have to be
        // sorted out.
        List<EffectUnitParticle> Sparkles() => effects.GetComponentsBelow<EffectUnitParticle>().FindAll(unit => unit.SceneObject.IsActive);
    }

    private EffectUnitBase Template(string name) => templates.Get<SceneObject>(name).GetComponent<EffectUnitBase>()!;
}
