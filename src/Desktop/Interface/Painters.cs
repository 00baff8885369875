using System.Collections.Concurrent;

namespace Clankdown.Desktop.Interface;

/// <summary>Worker threads that paint letters, then other images. The thread pool may be busy with longer work.</summary>
sealed class Painters : IDisposable
{
    readonly ConcurrentQueue<Action> _letters = [], _images = [];
    readonly SemaphoreSlim _orders = new(0);
    volatile bool _isOver;

    public Painters() => Begin(Environment.ProcessorCount);

    /// <summary>Adds work, which must not throw.</summary>
    public void Order(IReadOnlyCollection<Action> letters, IReadOnlyCollection<Action> images)
    {
        foreach (Action letter in letters)
            _letters.Enqueue(letter);
        foreach (Action image in images)
            _images.Enqueue(image);
        _orders.Release(letters.Count + images.Count);
    }

    /// <summary>Drops work that nobody has started.</summary>
    public void Clear()
    {
        _letters.Clear();
        _images.Clear();
    }

    public void Dispose()
    {
        _isOver = true;
        _orders.Release(Environment.ProcessorCount);
    }

    /// <summary>Each thread starts the next one, as starting a thread blocks the caller until it runs.</summary>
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
            if (_letters.TryDequeue(out Action? work) || _images.TryDequeue(out work))
                work();
        }
    }
}
