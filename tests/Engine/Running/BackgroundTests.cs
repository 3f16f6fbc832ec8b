/*
 * Checks that results and errors of background jobs reach the main thread through a frame, and
 * that open jobs and requests are counted.
 */
using Xunit;

namespace Engine.Tests;

public class BackgroundTests
{
    [Fact]
    public void OutcomesArriveOnTheMainThreadAndJobsAreCountedUntilThen()
    {
        var stage = new Stage();
        var thread = Environment.CurrentManagedThreadId;
        // Holds the first job back, so that the frame before the gate opens cannot hear it.
        using var gate = new ManualResetEventSlim();
        var heard = new List<string>();
        void Hear(string what) => heard.Add(Environment.CurrentManagedThreadId == thread ? what : "wrong thread");

        Background.Run(() => Held(gate, "done"), Hear);
        Background.Run<string>(() => throw new IOException("gone"), Hear, error => Hear(error.Message));
        var request = Background.Begin();
        stage.Frame();
        Assert.DoesNotContain("done", heard);
        // The held job and the open request are certain; the failing job may be over already.
        Assert.True(Background.Count >= 2);

        gate.Set();
        request.Dispose();
        // Disposing twice must not lower the count twice.
        request.Dispose();
        Assert.True(SpinWait.SpinUntil(() => Background.Count == 0, TimeSpan.FromSeconds(10)));
        stage.Frame();
        // Sorted, as the jobs may finish in either order.
        Assert.Equal(["done", "gone"], heard.Order());
        Assert.Equal(0, Background.Count);
    }

    private static string Held(ManualResetEventSlim gate, string result)
    {
        gate.Wait();
        return result;
    }
}
