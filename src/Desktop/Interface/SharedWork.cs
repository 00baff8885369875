using System.Diagnostics;

namespace Clankdown.Desktop.Interface;

/// <summary>Many small things done on all cores. One that is busy with other work is not waited for, as Parallel.For would.</summary>
static class SharedWork
{
    const int Closed = int.MaxValue / 2;

    /// <summary>Does them in their order, begins no more when the time is up, and answers how many are done. The work must not throw.</summary>
    public static int Do(int count, Action<int> work, TimeSpan time)
    {
        long start = Stopwatch.GetTimestamp();
        int next = 0, done = 0;
        for (int helper = 1; helper < Math.Min(Environment.ProcessorCount, count); helper++)
            ThreadPool.UnsafeQueueUserWorkItem(_ => Help(), null);
        Help();
        int begun = Math.Min(Interlocked.Exchange(ref next, Closed), count);        // helpers that come later find nothing to do
        SpinWait.SpinUntil(() => Volatile.Read(ref done) == begun);
        return begun;

        void Help()
        {
            do
            {
                int mine = Interlocked.Increment(ref next) - 1;
                if (mine >= count)
                    return;
                work(mine);
                Interlocked.Increment(ref done);
            }
            while (Stopwatch.GetElapsedTime(start) < time);
        }
    }
}
