using System.Collections.Concurrent;

namespace Clankdown.Desktop.Interface;

/// <summary>Threads that paint while the game goes on, letters before pictures. Those of the thread pool may be busy with longer work.</summary>
sealed class Painters : IDisposable
{
    readonly ConcurrentQueue<Action> _letters = [], _pictures = [];
    readonly SemaphoreSlim _orders = new(0);
    volatile bool _isOver;

    public Painters() => Begin(Environment.ProcessorCount);

    /// <summary>The work must not throw.</summary>
    public void Order(IReadOnlyCollection<Action> letters, IReadOnlyCollection<Action> pictures)
    {
        foreach (Action letter in letters)
            _letters.Enqueue(letter);
        foreach (Action picture in pictures)
            _pictures.Enqueue(picture);
        _orders.Release(letters.Count + pictures.Count);
    }

    /// <summary>Drops work that nobody has started.</summary>
    public void Clear()
    {
        _letters.Clear();
        _pictures.Clear();
    }

    public void Dispose()
    {
        _isOver = true;
        _orders.Release(Environment.ProcessorCount);
    }

    /// <summary>Each starts the next one, since starting a thread blocks until it runs.</summary>
    void Begin(int painters) => new Thread(() =>
    {
        if (painters > 1)
            Begin(painters - 1);
        Paint();
    })
    { IsBackground = true, Name = "Painter" }.Start();

    void Paint()
    {
        while (true)
        {
            _orders.Wait();
            if (_isOver)
                return;
            if (_letters.TryDequeue(out Action? work) || _pictures.TryDequeue(out work))
                work();
        }
    }
}
