namespace Clankdown.Engine;

/// <summary>Marks the handler of a button: it is called when the button of this name, below the component, is pressed.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class PressAttribute(string button) : Attribute
{
    public string Button => button;
}
