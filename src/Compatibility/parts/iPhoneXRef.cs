namespace Clankdown.Compatibility;

/// <summary>Vanishes where a screen has a notch, once somebody says so.</summary>
public sealed class iPhoneXRef : Component
{
    sealed class Events
    {
        public Action? Notch;
    }

    public static ref Action? OnIphoneXEvent => ref App.State<Events>().Notch;

    protected override void OnStart() => OnIphoneXEvent += OnIphoneXObject;
    protected override void OnDestroy() => OnIphoneXEvent -= OnIphoneXObject;

    void OnIphoneXObject() => Node.On = false;
}
