namespace Clankdown.Engine;

/// <summary>Marks the method that the button of this name below the component calls.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class PressAttribute(string button) : Attribute
{
    public string Button => button;
}
