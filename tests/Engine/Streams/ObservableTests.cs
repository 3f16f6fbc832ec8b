/*
 * Checks in which order ObservableValue and ObservableList tell their subscribers, above all when
 * a subscriber changes the value, the list or the subscriptions while it is being told. What is
 * heard goes into one list of short marks, which is compared as a single line.
 */
using R3;
using Xunit;

namespace Engine.Tests;

public class ObservableTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void AValueTellsThePresentOneAtOnceAndThenRealChangesInOrder()
    {
        var value = new ObservableValue<int>(1);
        value.Subscribe(v => heard.Add($"a{v}"));
        value.Subscribe(v => heard.Add($"b{v}"));
        // Equal to the present value, so nobody is told.
        value.Value = 1;
        value.Value = 2;
        // Skip drops the 2 that a new subscriber is told at once, so c hears only the 3.
        value.Skip(1).Subscribe(v => heard.Add($"c{v}"));
        value.Value = 3;
        Assert.Equal("a1 b1 a2 b2 a3 b3 c3", Heard());
    }

    [Fact]
    public void AValueSetByItsOwnSubscriberReachesEverybodyOnce()
    {
        var value = new ObservableValue<int>(0);
        value.Subscribe(v => heard.Add($"a{v}"));
        value.Subscribe(v =>
        {
            heard.Add($"b{v}");
            if (v == 1)
                value.Value = 2;
            if (v == 3)
                value.Value = 2;
        });
        value.Subscribe(v => heard.Add($"c{v}"));
        heard.Clear();

        value.Value = 1;
        // While b is told 1 it sets 2, which goes round at once; c then hears only the newest
        // value.
        Assert.Equal("a1 b1 a2 b2 c2", Heard());

        heard.Clear();
        value.Value = 3;
        // c heard 2 last, and the value is 2 again when its turn comes, so for c nothing has
        // changed.
        Assert.Equal("a3 b3 a2 b2", Heard());
    }

    [Fact]
    public void SubscribersMayComeAndGoWhileAValueIsTold()
    {
        var value = new ObservableValue<int>(0);
        IDisposable? second = null;
        value.Subscribe(v =>
        {
            heard.Add($"a{v}");
            if (v == 1)
            {
                second!.Dispose();
                value.Subscribe(w => heard.Add($"n{w}"));
            }
        });
        second = value.Subscribe(v => heard.Add($"b{v}"));
        value.Subscribe(v => heard.Add($"c{v}"));
        heard.Clear();

        value.Value = 1;
        // n hears the present 1 on subscribing and isn't told it again in the same round; b is
        // gone before its turn.
        Assert.Equal("a1 n1 c1", Heard());
    }

    [Fact]
    public void AListTellsAdditionsRemovalsAndCounts()
    {
        var list = new ObservableList<string>();
        list.CountChanged.Subscribe(count => heard.Add(count.ToString()));
        list.Added.Subscribe(item => heard.Add($"+{item}"));
        list.Removed.Subscribe(item =>
        {
            heard.Add($"-{item}");
            if (item == "y")
                list.Remove("z");
        });
        list.Add("x");
        list.Add("y");
        list.Add("z");
        list.Remove("x");
        list.Remove("none");
        list.Remove("y");
        // Removing z inside the telling of y tells its count first. The outer removal then tells
        // the count as it is by now, so 0 comes twice and 1 never.
        Assert.Equal("+x 1 +y 2 +z 3 -x 2 -y -z 0 0", Heard());
    }

    private string Heard() => string.Join(' ', heard);
}
