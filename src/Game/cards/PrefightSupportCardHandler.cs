using System.Numerics;

namespace Clankdown.Game;

/// <summary>The back of a robot's card before a fight: which support cards help it, and which of them count double.</summary>
public sealed class PrefightSupportCardHandler : Component
{
    const float Dim = 0.34f, PulseSeconds = 0.5f;

    public Sprite frame => field ??= Node.Find<Sprite>("frame");
    public Sprite armour_icon => field ??= Node.Find<Sprite>("armour_icon");
    public Sprite energy_icon => field ??= Node.Find<Sprite>("energy_icon");
    public Sprite power_icon => field ??= Node.Find<Sprite>("power_icon");
    public Label armour_value => field ??= Node.Find<Label>("armour_value");
    public Label energy_value => field ??= Node.Find<Label>("energy_value");
    public Label power_value => field ??= Node.Find<Label>("power_value");

    public void SetCard(StructPrefightSupportCard info, bool isRivals)
    {
        frame.Name = $"{info.cardType}";
        Light(info.isHealthCardAvailable, armour_icon);
        Light(info.isHealthCardBoosted, armour_value);
        Light(info.isDamageCardAvailable, power_icon);
        Light(info.isDamageCardBoosted, power_value);
        if (isRivals)                                      // only the player's robots have batteries
            energy_icon.Node.Parent!.On = false;
        Light(info.isBatteryCardAvailable, energy_icon);
        Light(info.isBatteryCardBoosted, energy_value);
        Node.Scale = new Vector3(0, 1, 1);                 // invisible until the cards are turned over
    }

    /// <summary>Pulses the icons of the rival's support cards, or the values that count double.</summary>
    public void AnimatePowerCardSymbolforOpponent() => Pulse(armour_icon, power_icon);
    public void AnimateBoostPowerTextforOpponent() => Pulse(armour_value, power_value);

    static void Light(bool isOn, Widget part) => part.Color = isOn ? Vector4.One : SupportCardHandler.Grey(Dim);

    static void Pulse(params ReadOnlySpan<Widget> parts)
    {
        foreach (Widget part in parts)
            if (part.Color == Vector4.One)
                part.Node.Pulse(2, PulseSeconds);
    }
}

/// <summary>Which kinds of support a robot has, and which of them count double in the next fight.</summary>
public sealed class StructPrefightSupportCard
{
    public eRobotCardTypes cardType;
    public bool isHealthCardAvailable;
    public bool isDamageCardAvailable;
    public bool isBatteryCardAvailable;
    public bool isHealthCardBoosted;
    public bool isDamageCardBoosted;
    public bool isBatteryCardBoosted;
}
