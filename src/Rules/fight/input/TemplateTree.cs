namespace Clankdown.Game;

/// <summary>A place in a tree. Its root also knows where a walk through the tree stands.</summary>
public class TemplateTree<T> where T : TemplateTree<T>
{
    public List<T>? m_childrenList;
    public T? m_parent;
    T? m_currentNode;

    public List<T>? Children => m_childrenList;
    public bool HasParent => m_parent != null;
    public bool HasChildren => m_childrenList is { Count: > 0 };
    public T? GetParent => m_parent;
    public T? GetGrandParent => m_parent?.m_parent;
    public T CurrentNode => m_currentNode ?? (T)this;

    public void SetCurrentNode(T? node) => m_currentNode = node ?? m_currentNode;
    public void SetParent(T? parent) => m_parent = parent;

    public void SetAllParentsRecursively(T node)
    {
        foreach (T child in node.m_childrenList ?? [])
        {
            child.SetParent(node);
            SetAllParentsRecursively(child);
        }
    }

    public List<T>? GetChildrenForNode(T? node) => node?.m_childrenList;
    public T? GetParentForNode(T? node) => node?.m_parent;
    public int GetChildrenCountForNode(T? node) => node?.m_childrenList?.Count ?? 0;
    public int GetRecursiveChildrenCountForNode(T? node) => GetChildrenCountForNode(node) + (node?.m_childrenList?.Sum(GetRecursiveChildrenCountForNode) ?? 0);

    /// <summary>The nearest first.</summary>
    public List<T> GetAllParentsByName(T node) => node.m_parent is { } parent ? [parent, .. GetAllParentsByName(parent)] : [];
}
