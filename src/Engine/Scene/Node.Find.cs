namespace Clankdown.Engine;

//                    null if missing   must exist
// on this node       Get<T>()          Own<T>()
// here or above      Above<T>()        Enclosing<T>()
// below, on or off   Search(part)      node[part], Find<T>(part)
public sealed partial class Node
{
    /// <summary>The first component of this type on this node.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T found)
                return found;
        return null;
    }

    public T Own<T>() where T : class => Get<T>() ?? throw Missing(typeof(T).Name);

    /// <summary>The nearest component of this type on this node or above.</summary>
    public T? Above<T>() where T : class
    {
        for (Node? node = this; node != null; node = node.Parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    public T Enclosing<T>() where T : class => Above<T>() ?? throw Missing(typeof(T).Name);

    /// <summary>Whether it is this node, or somewhere below it.</summary>
    public bool IsIn(Node whole)
    {
        for (Node? node = this; node != null; node = node.Parent)
            if (node == whole)
                return true;
        return false;
    }

    /// <summary>All components of this type on this node and below, in the tree's order. The list is a copy, so they may be destroyed meanwhile.</summary>
    public IEnumerable<T> All<T>(bool off = false) where T : class
    {
        List<T> found = [];
        Collect(found, off);
        return found;
    }

    /// <summary>A node below, by its path ("Center/card_title") or just its name; the first of that name, depth first.</summary>
    public Node? Search(string part) => At(part) ?? Called(part);

    /// <inheritdoc cref="Search"/>
    public Node this[string part] => Search(part) ?? throw Missing(part);

    /// <summary>A component of the node of this path or name.</summary>
    public T Find<T>(string part) where T : class => this[part].Own<T>();

    /// <summary>The node at exactly this path.</summary>
    Node? At(string path)
    {
        Node? node = this;
        ReadOnlySpan<char> rest = path;
        while (node != null && !rest.IsEmpty)
        {
            int end = rest.IndexOf('/');
            node = node.Child(end < 0 ? rest : rest[..end]);
            rest = end < 0 ? default : rest[(end + 1)..];
        }
        return node;
    }

    Node? Called(string name)
    {
        if (Name == name)
            return this;
        foreach (Node child in Children)
            if (child.Called(name) is { } found)
                return found;
        return null;
    }

    /// <summary>What is missing, with the place in a file where it belongs, if one describes this node.</summary>
    Exception Missing(string part)
    {
        Node? made = this;
        while (made is { Source: null })
            made = made.Parent;
        string mistake = $"{this} has no {part}";
        return made?.Source is { } source ? new ContentError($"content/{source}", mistake) : new KeyNotFoundException(mistake);
    }

    /// <summary>The first active node of this name in the whole scene.</summary>
    public static Node? Named(string name) => App.Current.Top.SearchActive(name);

    Node? SearchActive(string name)
    {
        foreach (Node child in Children)
            if (child.On && (child.Name == name ? child : child.SearchActive(name)) is { } found)
                return found;
        return null;
    }

    Node? Child(ReadOnlySpan<char> name)
    {
        foreach (Node child in Children)
            if (name.SequenceEqual(child.Name))
                return child;
        return null;
    }

    void Collect<T>(List<T> found, bool off)
    {
        if (!off && !Active)
            return;

        foreach (Component component in _components)
            if (component is T match)
                found.Add(match);
        foreach (Node child in Children)
            child.Collect(found, off);
    }
}
