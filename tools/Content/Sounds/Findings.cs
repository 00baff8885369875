/*
 * Keeps each message once, in ordinal order, whatever the order of the calls; the lock covers
 * adding, so enumerate only after the last addition.
 */
using System.Collections;

namespace Clankdown.Tools;

/// <summary>Collects mistakes, each with the line to change. Thread-safe.</summary>
public sealed class Findings : IEnumerable<string>
{
    readonly SortedSet<string> _all = new(StringComparer.Ordinal);

    public void Add(string where, string what) => AddIf(true, where, what);

    public void AddIf(bool isWrong, string where, string what)
    {
        if (!isWrong)
            return;

        lock (_all)
            _all.Add($"{where}: {what}");
    }

    public IEnumerator<string> GetEnumerator() => _all.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
