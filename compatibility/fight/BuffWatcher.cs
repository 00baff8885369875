namespace Clankdown.Compatibility;

/// <summary>Tells scripts when a buff of the fight can be used, begins or ends. It looks at them in each step, so that the game does not have to tell it.</summary>
public sealed class BuffWatcher : Component
{
    public Action<Buff>? StateChanged;

    readonly Dictionary<Buff, Buff.BuffState> _states = [];

    public static BuffWatcher Instance => One<BuffWatcher>(nameof(BuffWatcher));

    protected override void OnStep()
    {
        foreach (Buff buff in Fights.Running?.Buffs.Taken.OfType<Buff>() ?? [])
        {
            if (_states.GetValueOrDefault(buff, Buff.BuffState.None) == buff.state)
                continue;

            _states[buff] = buff.state;
            StateChanged?.Invoke(buff);
        }
    }
}
