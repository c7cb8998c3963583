/*
 * Runs a Watchdog on its own thread against a clock set by hand, and looks at the exit code and
 * the note it writes. Ten seconds without a pulse are still allowed, eleven are not.
 */
using Zendria.Engine.Time;

namespace Zendria.Client.Tests.Services;

public sealed class WatchdogTests
{
    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void A_main_thread_that_stands_still_for_more_than_ten_seconds_ends_the_app_with_a_note(int seconds, bool ends)
    {
        var (time, path) = (new ManualTime(DateTimeOffset.UnixEpoch), Path.GetTempFileName());
        var (usual, code) = (Watchdog.DumpPath, 0);
        Watchdog.DumpPath = path;
        try
        {
            // EndProcess only records the code here, otherwise the dog would end the test run too.
            var dog = new Watchdog(time) { Pause = TimeSpan.FromMilliseconds(1), EndProcess = result => code = result };
            // This minute lies before the pulse and must not count.
            time.Advance(TimeSpan.FromSeconds(60));
            dog.Pulse();
            time.Advance(TimeSpan.FromSeconds(seconds));
            var watch = new Thread(dog.WatchThread);
            watch.Start();
            // A satisfied dog watches on, so it gets 30 real milliseconds to bark wrongly and is
            // then stopped. Otherwise Join would wait forever.
            if (!ends)
            {
                Thread.Sleep(30);
                dog.Stop();
            }
            watch.Join();
            Assert.Equal((ends ? -1 : 0, ends), (code, File.ReadAllText(path).Contains("HANG DETECTED!")));
        }
        finally
        {
            Watchdog.DumpPath = usual;
            File.Delete(path);
        }
    }
}
