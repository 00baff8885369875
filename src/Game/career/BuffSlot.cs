namespace Clankdown.Game;

/// <summary>
/// A slot for a buff beside a robot. It holds at most one card, which is named after its buff.
/// </summary>
public sealed class BuffSlot : Component
{
    public Node Grid => field ??= Node["SlotGrid"];

    Node? Card => Grid.Children.Count > 0 ? Grid.Children[0] : null;

    public bool IsEmpty => Card == null;

    public bool IsBuying { get; private set; }

    /// <summary>The buff for the fight; none until it has been paid for.</summary>
    public eBuffs Buff => !IsBuying && Card is { } card ? Strings.FindMember<eBuffs>(card.Name) ?? eBuffs.NONE : eBuffs.NONE;

    /// <summary>Shows a buff or an empty slot. The caller handles the card itself.</summary>
    public void Show(eBuffs buff)
    {
        string look = $"{buff}".ToLowerInvariant();
        Sprite icon = Node.Find<Sprite>("buff_holder/Sprite");
        Label title = Node.Find<Label>("buff_name");
        icon.Name = look;
        title.Term = $"{buff}_title";
        icon.Node.On = title.Node.On = buff != eBuffs.NONE;
        foreach (Toggle glow in Node["buff_holder/vfx_holder"].All<Toggle>(off: true))
            glow.IsOn = glow.Node.Name == $"{look}_vfx";
    }

    public void StartBuying() => IsBuying = true;

    public void EndBuying(bool isBought)
    {
        if (!IsBuying)
            return;

        IsBuying = false;
        if (isBought)
            Show(Buff);
        else
            Empty();
    }

    public void Empty()
    {
        IsBuying = false;
        Grid.Clear();
        Show(eBuffs.NONE);
    }
}
