using System.Numerics;

namespace Clankdown.Game;

/// <summary>The buttons of the player's buffs, one for each robot; only that of the robot in the ring can be used.</summary>
/// <param name="refused">Called when one is pressed too early.</param>
sealed class BuffButtons(Node place, Action<Buff> refused)
{
    /// <summary>Null if a robot has no buff.</summary>
    readonly Node?[] _buttons = [.. (BuffSystem.Instance.m_ActiveBuffList ?? []).Select(buff => Make(buff, place, refused))];

    /// <summary>Uses the current one, if there is any.</summary>
    public void Use() => Array.Find(_buttons, button => button is { Active: true })?.Own<BuffAnimationController>().Use();

    /// <summary>Another robot fights.</summary>
    public void Offer(int robot)
    {
        for (int i = 0; i < _buttons.Length; i++)
            _buttons[i]?.On = i == robot;
        _buttons.ElementAtOrDefault(robot)?.Get<BuffAnimationController>()?.UpdateStateWhileSwap();
    }

    static Node? Make(Buff buff, Node place, Action<Buff> refused)
    {
        if (buff.m_eBuffType == eBuffs.NONE || Content.Make("Prefabs/BuffPrefab", place) is not { } button)
            return null;

        string name = buff.m_eBuffType.ToString().ToLowerInvariant();
        button.Name = buff.m_iIndex.ToString();
        button.Position = Vector3.Zero;
        button.Scale = Vector3.One;
        button.On = false;
        BuffAnimationController icon = button.GetOrAdd<BuffAnimationController>();
        icon.Refused = refused;
        icon.Show(buff, name, $"{name}_deactive");
        return button;
    }
}
