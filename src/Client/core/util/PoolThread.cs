using Engine;

namespace Brannock.Utility;

/// <summary>Runs work whose outcome is wanted on the thread that did it. An error there is logged; it would end the program otherwise.</summary>
internal static class PoolThread
{
    public static void Run(Action work)
    {
        var open = Background.Begin();
        ThreadPool.QueueUserWorkItem(_ =>
        {
            using (open)
            {
                try
                {
                    work();
                }
                catch (Exception error)
                {
                    Log.Failure("Pool thread", error);
                }
            }
        });
    }
}
