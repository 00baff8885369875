namespace Clankdown.Game;

/// <summary>
/// A slot for a buff beside a robot. It holds at most one card, which is named after its buff. While the buff is being bought, a mark follows the name.
/// </summary>
public sealed class BuffSlot(Node slot)
{
    const string BuyingMark = "_purchasing";

    public Node Grid { get; } = slot["SlotGrid"];

    Node? Card => Grid.Children.Count > 0 ? Grid.Children[0] : null;

    public bool IsEmpty => Card == null;

    public bool IsBuying => Card?.Name.EndsWith(BuyingMark, StringComparison.Ordinal) == true;

    /// <summary>The buff for the fight; none until it has been paid for.</summary>
    public eBuffs Buff => Card is { } card ? Strings.ParseEnum(eBuffs.NONE, card.Name) : eBuffs.NONE;

    /// <summary>Shows a buff or an empty slot. The caller handles the card itself.</summary>
    public void Show(eBuffs buff)
    {
        string look = $"{buff}".ToLowerInvariant();
        Sprite icon = slot.Find<Sprite>("buff_holder/Sprite");
        Label title = slot.Find<Label>("buff_name");
        icon.Name = look;
        title.Term = $"{buff}_title";
        icon.Node.On = title.Node.On = buff != eBuffs.NONE;
        foreach (Toggle glow in slot["buff_holder/vfx_holder"].All<Toggle>(off: true))
            glow.IsOn = glow.Node.Name == $"{look}_vfx";
    }

    public void StartBuying() => Card?.Name += BuyingMark;

    public void EndBuying(bool isBought)
    {
        if (!IsBuying)
            return;

        Card!.Name = Card.Name[..^BuyingMark.Length];
        if (isBought)
            Show(Buff);
        else
            Empty();
    }

    public void Empty()
    {
        Grid.Clear();
        Show(eBuffs.NONE);
    }
}
