using System.Numerics;

namespace Clankdown.Game;

/// <summary>The back of a robot's card before a fight: which support cards help it, and which of them count double.</summary>
public sealed class PrefightSupportCardHandler : Component
{
    const float Dim = 0.34f, PulseSeconds = 0.5f;

    public Sprite frame => Node.Find<Sprite>("frame");
    public Sprite armour_icon => Node.Find<Sprite>("armour_icon");
    public Sprite energy_icon => Node.Find<Sprite>("energy_icon");
    public Sprite power_icon => Node.Find<Sprite>("power_icon");
    public Label armour_value => Node.Find<Label>("armour_value");
    public Label energy_value => Node.Find<Label>("energy_value");
    public Label power_value => Node.Find<Label>("power_value");

    public void SetCard(RobotCardInfo robot)
    {
        frame.Name = $"{robot.RobotCardType}";
        Light(armour_icon, armour_value, robot.SupportOf(eSupportCardType.Health));
        Light(power_icon, power_value, robot.SupportOf(eSupportCardType.Damage));
        Light(energy_icon, energy_value, robot.SupportOf(eSupportCardType.Battery_Regeneration));
        energy_icon.Node.Parent!.On = robot is PlayerRobotCardInfo;            // rivals have no batteries
        Node.Scale = new(0, 1, 1);              // until the cards are turned over
    }

    /// <summary>Pulses the icons of the rival's support cards, or the values that count double.</summary>
    public void AnimatePowerCardSymbolforOpponent() => Pulse(armour_icon, power_icon);
    public void AnimateBoostPowerTextforOpponent() => Pulse(armour_value, power_value);

    /// <param name="times">How often the support card counts; 0: there is none.</param>
    static void Light(Widget icon, Widget doubled, int times)
    {
        icon.Color = SupportCardHandler.Grey(times > 0 ? 1 : Dim);
        doubled.Color = SupportCardHandler.Grey(times > 1 ? 1 : Dim);
    }

    static void Pulse(params ReadOnlySpan<Widget> parts)
    {
        foreach (Widget part in parts)
            if (part.Color == Vector4.One)
                part.Node.Pulse(2, PulseSeconds);
    }
}
