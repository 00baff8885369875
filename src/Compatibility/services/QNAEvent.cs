namespace Clankdown.Compatibility;

/// <summary>An analytics event with up to 25 parameters.</summary>
public sealed class QNAEvent
{
    internal const int MostParameters = 25;

    public string name { get; init; } = "";
    public string subEvent { get; init; } = "";
    public IReadOnlyList<string> parameters { get; init; } = [];
    public string currencyName { get; init; } = "";
    public string currencyValue { get; init; } = "";
    public string accountBalance { get; init; } = "";

    /// <summary>Always 26 fields with ";" between them: the sub-event and all parameters, given or not.</summary>
    public string AppendSemiColonsInSubEvent() =>
        string.Join(';', parameters.Prepend(subEvent).Concat(Enumerable.Repeat("", MostParameters - parameters.Count)));

    /// <param name="priority">Has no effect.</param>
    public void Send(EventPriority priority = EventPriority.NORMAL) =>
        QNPluginsCPPManager.SendQNAEvent(name, AppendSemiColonsInSubEvent(), currencyName, currencyValue, accountBalance);
}
