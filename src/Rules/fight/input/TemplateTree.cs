namespace Clankdown.Rules;

/// <summary>A node of a tree. The root also stores the current position in it.</summary>
public class TemplateTree<T> where T : TemplateTree<T>
{
    public List<T>? m_childrenList;
    public T? m_parent;
    T? m_currentNode;

    public List<T>? Children => m_childrenList;
    public bool HasParent => m_parent != null;
    public T? GetParent => m_parent;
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
}
