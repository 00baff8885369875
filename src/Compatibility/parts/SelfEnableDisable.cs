namespace Clankdown.Compatibility;

/// <summary>Lets a clip switch its own node on and off.</summary>
public sealed class SelfEnableDisable : Component
{
    [ClipEvent] public void SelfDisable() => Node.On = false;

    [ClipEvent] public void SelfEnable() => Node.On = true;
}
