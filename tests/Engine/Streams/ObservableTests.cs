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
        value.Value = 1;
        value.Value = 2;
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
        Assert.Equal("a1 b1 a2 b2 c2", Heard());

        heard.Clear();
        value.Value = 3;
        Assert.Equal("a3 b3 a2 b2", Heard());
    }

    [Fact]
    public void SubscribersMayComeGoAndEndTheValueWhileItIsTold()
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

            if (v == 2)
                value.Dispose();
        });
        second = value.Subscribe(v => heard.Add($"b{v}"));
        value.Subscribe(v => heard.Add($"c{v}"), _ => heard.Add("end"));
        heard.Clear();

        value.Value = 1;
        Assert.Equal("a1 n1 c1", Heard());
        heard.Clear();
        value.Value = 2;
        value.Value = 3;
        Assert.Equal("a2 end", Heard());
    }

    [Fact]
    public void AListTellsAdditionsRemovalsAndCounts()
    {
        var list = new ObservableList<string>();
        list.CountChanged.Subscribe(count => heard.Add(count.ToString()));
        list.Added.Subscribe(item => heard.Add($"+{item.Item}@{item.Index}"));
        list.Removed.Subscribe(item =>
        {
            heard.Add($"-{item.Item}@{item.Index}");
            if (item.Item == "y")
                list.Clear();
        });
        list.Add("x");
        list.Insert(0, "y");
        list.Add("z");
        list.Remove("x");
        list.Remove("none");
        list.Remove("y");
        Assert.Equal("+x@0 1 +y@0 2 +z@2 3 -x@1 2 -y@0 0 0", Heard());
    }

    private string Heard() => string.Join(' ', heard);
}
