using System.Collections;
using Engine;

public static partial class GameUtility
{
    /// <summary>Shows a server's time by the device's clock. A text that is no time is answered itself.</summary>
    /// <param name="utcTime">In UTC unless it names another offset.</param>
    public static string formattedLocalTime(string utcTime)
    {
        if (ServerTime.Parse(utcTime) is not { } time)
            return utcTime;
        var local = ServerTime.Local(time);
        return Localization.Format("Common/common_time", local.Year, local.Month, local.Day, local.Hour, local.Minute, local.Second);
    }

    /// <summary>A server's time by the device's clock, in whole seconds.</summary>
    public static DateTime formattedLocalTime(DateTime utcDateTime)
    {
        var local = ServerTime.Local(DateTime.SpecifyKind(utcDateTime, DateTimeKind.Utc));
        return local.AddTicks(-(local.Ticks % TimeSpan.TicksPerSecond));
    }

    /// <summary>Tells how long something still lasts, by the server's clock.</summary>
    public static class CountDownTimer
    {
        private static readonly TimeSpan second = TimeSpan.FromSeconds(1);

        /// <summary>Never less than nothing.</summary>
        public static TimeSpan LeftSpan(DateTime endDate) => endDate - GameEngine.TimestampTimer.Now is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

        /// <summary>Whether a time, which must be given, is over.</summary>
        public static bool IslimitedDateTime(DateTime? endDate) => IslimitedTimeSpan(LeftSpan(endDate!.Value));

        public static bool IslimitedTimeSpan(TimeSpan left) => left <= TimeSpan.Zero;

        /// <summary>Keeps a text telling the time left, as long as there is any and the text exists.</summary>
        /// <param name="endDate">By the server's clock.</param>
        /// <param name="text">Takes the time left.</param>
        /// <param name="timeEnum">What is told of it.</param>
        /// <param name="onUpdate">Called after each change of the text.</param>
        /// <param name="onComplete">Called when the time is over; at once when it is already.</param>
        public static void SetTimerText(DateTime endDate, Label text, TimeEnum timeEnum, Action? onUpdate = null, Action? onComplete = null) =>
            text.StartTask(Steps(endDate, text, timeEnum, onUpdate, onComplete));

        private static IEnumerator Steps(DateTime endDate, Label text, TimeEnum timeEnum, Action? onUpdate, Action? onComplete)
        {
            for (var left = LeftSpan(endDate); !IslimitedTimeSpan(left); left = LeftSpan(endDate))
            {
                // The second that has begun counts, so that no zero shows while there is time.
                text.Text = Describe(left + second, timeEnum) ?? text.Text;
                onUpdate?.Invoke();
                yield return Wait.Until(() => LeftSpan(endDate) is var now && (IslimitedTimeSpan(now) || (long)now.TotalSeconds != (long)left.TotalSeconds));
            }

            onComplete?.Invoke();
        }

        private static string? Describe(TimeSpan left, TimeEnum timeEnum)
        {
            var days = left.Days + Localization.Get("Common/common_day");
            var hours = $@"{left.Hours}:{left:mm\:ss}";
            var time = timeEnum switch
            {
                TimeEnum.none => days + hours,
                TimeEnum.ZeroDayHours => left.Days > 0 ? days : hours,
                TimeEnum.Hours => hours,
                _ => null,
            };
            return time is null ? null : Localization.Get("Shop/shop_79") + time;
        }
    }
}
