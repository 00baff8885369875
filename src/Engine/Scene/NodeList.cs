using System.Collections;

namespace Clankdown.Engine;

/// <summary>The children of a node, in order. Iterating over them makes no allocations.</summary>
public sealed class NodeList : IReadOnlyList<Node>
{
    readonly List<Node> _nodes = [];

    public int Count => _nodes.Count;

    public Node this[int index] => _nodes[index];

    public List<Node>.Enumerator GetEnumerator() => _nodes.GetEnumerator();

    IEnumerator<Node> IEnumerable<Node>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(Node node) => _nodes.Add(node);

    internal void Remove(Node node) => _nodes.Remove(node);
}
