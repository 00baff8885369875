using System.Reflection;

namespace Clankdown.Engine;

/// <summary>Clones a node, with everything below it and the values of its components.</summary>
public static class NodeCopy
{
    /// <summary>Clones this node, with everything below it. References from its components to other nodes are left out.</summary>
    public static Node Copy(this Node node, Node parent)
    {
        Node? copy = null;
        App.Current.Creation.Build(() => copy = Make(node, parent));
        return copy!;
    }

    static Node Make(Node node, Node parent)
    {
        Node copy = new(node.Name, parent) { Layer = node.Layer, Position = node.Position, Rotation = node.Rotation, Scale = node.Scale };
        foreach (Component component in node.Components.ToArray())
            Copy(component, ComponentTable.Add(copy, component.GetType().Name));
        foreach (Node child in node.Children.ToArray())
            Make(child, copy);
        copy.On = node.On;
        return copy;
    }

    /// <summary>Copies values only: references to other nodes and event handlers belong to the original.</summary>
    static void Copy(Component from, Component to)
    {
        foreach (PropertyInfo property in from.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (property is { CanRead: true, CanWrite: true } && IsValue(property.PropertyType) && property.DeclaringType != typeof(Component))
                property.SetValue(to, property.GetValue(from));
        to.Enabled = from.Enabled;
    }

    static bool IsValue(Type type) => type.IsValueType || type == typeof(string) || type == typeof(TextStyle);
}
