namespace Clankdown.Game;

/// <summary>Shows which buff a robot has before a fight.</summary>
public sealed class BuffSlot : Component
{
    const float ScaleOfCard = 0.8f;

    /// <summary>Its place in the team.</summary>
    public int Place { get; set; }

    /// <summary>Shows a buff, or an empty slot.</summary>
    public void Show(eBuffs buff)
    {
        ShowSign(buff);
        Node grid = Node["SlotGrid"];
        grid.Clear();
        if (CardMaker.BuffCard(buff, grid) is not { } card)
            return;

        card.Node.Scale = new(ScaleOfCard, ScaleOfCard, 1);
        card.Node.Get<Button>()?.Pressed = _ => Node.Enclosing<EditBuffScreen>().TakeBack(Place);
        card.Node.Add(new EditBuffDropItemCard { eDragBuff = buff }).ShowFace(false);
    }

    /// <summary>Shows the icon and the name of a buff. Its card lies under them, and is only seen while it is dragged.</summary>
    public void ShowSign(eBuffs buff)
    {
        string look = $"{buff}".ToLowerInvariant();
        Sprite icon = Node.Find<Sprite>("buff_holder/Sprite");
        Label title = Node.Find<Label>("buff_name");
        icon.Name = look;
        title.Term = $"{buff}_title";
        icon.Node.On = title.Node.On = buff != eBuffs.NONE;
        foreach (Toggle glow in Node["vfx_holder"].All<Toggle>(off: true))
            glow.IsOn = glow.Node.Name == $"{look}_vfx";
    }
}
