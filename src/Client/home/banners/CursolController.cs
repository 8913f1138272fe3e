namespace Zel.Home;

/// <summary>A place from a least one up to, but not including, a greatest one. It remembers where it came from.</summary>
public sealed class CursolController
{
    private int m_min, m_max, m_index;
    private bool m_isLoop;

    public CursolController()
    {
    }

    public CursolController(int min, int max, bool loop) => setData(min, max, loop);

    public enum ECursolMove
    {
        NONE,
        ADD_MOVE,
        SUB_MOVE,
    }

    public int m_prevIndex { get; private set; }
    public ECursolMove m_eCursolMove { get; private set; }

    /// <summary>A place that there is not leads to the first.</summary>
    public int Index
    {
        get => m_index;
        set => m_index = isOverCheck(value) ? m_min : value;
    }

    /// <param name="loop">A step back from the first place leads to the last.</param>
    /// <param name="index">-1 for the first place.</param>
    public void setData(int min, int max, bool loop, int index = -1)
    {
        (m_min, m_max, m_isLoop) = (min, max, loop);
        Index = index == -1 ? min : index;
        m_prevIndex = min < Index ? min : max - 1;
    }

    /// <summary>After the last place always comes the first.</summary>
    public void advanceCursol() => Move(ECursolMove.ADD_MOVE, Index + 1);

    public void prevCursol() => Move(ECursolMove.SUB_MOVE, Index == m_min && m_isLoop ? m_max - 1 : Index - 1);

    public bool isOverCheck(int index) => index < m_min || index >= m_max;

    public CursolController copy() => (CursolController)MemberwiseClone();

    private void Move(ECursolMove move, int index) => (m_eCursolMove, m_prevIndex, Index) = (move, Index, index);
}
