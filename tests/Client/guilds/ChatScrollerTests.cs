/*
 * Checks which rows the guild chat's scroller shows: where it begins, how it loads older and newer
 * messages, and where the unread mark stands. The constructor initializes the engine first, then
 * puts the tab under a canvas and initializes the scroller. Tests fill the room, hand it to
 * SetupChat and compare Rows, which reads the timestamps from the scene itself.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class ChatScrollerTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly ChatRoomChannel room = new();
    private readonly GuildChatScroller scroller;
    private readonly ScrollView view;

    public ChatScrollerTests()
    {
        game.Make("TestEngine").GetComponent<GameEngine>()!.Initialize();
        var tab = game.Make("GuildChatTab");
        tab.SetParent(game.Make("TestCanvas"), false);
        scroller = tab.GetComponentBelow<GuildChatScroller>()!;
        view = scroller.GetComponent<ScrollView>()!;
        scroller.Initialize(null);
        game.Run();
    }

    /// <summary>The unread mark stands as 0.</summary>
    private List<long> Rows => [.. view.Content!.GetComponentsBelow<ChatEventObject>().Select(row => row.TimeStamp)];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The 60 messages have the timestamps 1 to 60. With 30 read, the list opens with ten read
    /// messages, 21 to 30, and eleven unread ones, 31 to 41. With nothing or everything read it
    /// opens at the end, with 50 to 60.
    /// </summary>
    [Theory]
    [InlineData(0, 50, 60)]
    [InlineData(30, 21, 41)]
    [InlineData(60, 50, 60)]
    public void TheListBeginsWhereThePlayerStoppedAndGrowsToEveryMessageOnce(int read, int first, int last)
    {
        room.Initialize("room", new LocalChatRoomData(0, 0, read, ""), [.. Enumerable.Range(1, 60).Select(Message)]);
        scroller.SetupChat(room);
        Assert.Equal((first, last), ((int)Rows[0], (int)Rows[^1]));
        // The mark must stand directly before 31, the first unread message. In the other cases
        // IndexOf gives -1, so there is no mark.
        Assert.Equal(read == 30 ? Rows.IndexOf(31) - 1 : -1, Rows.IndexOf(0));
        scroller.UpdateReadTimestamp();
        Assert.InRange(room.ReadTimestamp, read == 30 ? 31 : 60, read == 30 ? 40 : 60);

        // Message 5 goes before its page is loaded, and 61 arrives while later messages may still
        // be missing. Neither may leave a gap, a leftover or a duplicate.
        room.RemoveMessage("5");
        scroller.CreateReceiveObject(Message(61));
        game.Run();
        for (var page = 0; page < 6; page++)
        {
            // Position 1 scrolls to the top, where older messages are loaded. The row that was on
            // top must keep its place on the screen while others are put above it.
            view.VerticalPosition = 1;
            var top = view.Content!.Children[0].Transform;
            var place = top.Position.Y;
            game.Run(0.1);
            Assert.Equal(place, top.Position.Y, 0.01);
        }

        Assert.Equal(Enumerable.Range(1, 61).Where(number => number != 5).Select(number => (long)number), Rows.Where(row => row != 0));
    }

    [Fact]
    public void TheFirstMessagesOfARoomStandInOrderWhicheverIsShownFirst()
    {
        room.Initialize("room", new LocalChatRoomData(0, 0, 0, ""), []);
        scroller.SetupChat(room);
        room.SetChatEvents([Message(1), Message(2)]);

        // The room already knows both messages, but the scroller is given the later one first.
        // Rows must follow the timestamps, not the order of arrival.
        scroller.CreateReceiveObject(Message(2));
        scroller.CreateReceiveObject(Message(1));

        Assert.Equal([1, 2], Rows);
    }

    [Fact]
    public void NoMarkOfNewMessagesStaysWithoutThem()
    {
        room.Initialize("room", new LocalChatRoomData(0, 0, 2, ""), [.. Enumerable.Range(1, 4).Select(Message)]);
        scroller.SetupChat(room);
        // Removing 4 leaves 3 as an unread message, so the mark stays. Once 3 goes too, nothing
        // new follows the mark and it must disappear.
        scroller.Remove(4);
        Assert.Equal([1, 2, 0, 3], Rows);
        scroller.Remove(3);
        Assert.Equal([1, 2], Rows);
    }

    /// <summary>
    /// The number ends up as the timestamp, by which Rows tells the messages apart. It must not be
    /// 0, which stands for the unread mark.
    /// </summary>
    private static ChatMessage Message(int number) => new("other", 0, 1, "Ben", $"Message {number}", number);
}
