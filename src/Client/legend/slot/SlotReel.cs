namespace Zel.Legend;

/// <summary>The motion of the reel: rows in a ring that pass a centre line. It advances sixty times a second, in canvas units.</summary>
public sealed class SlotReel
{
    public const int Rows = 6;
    public const float m_movePos = 55;

    private const float Tick = 1f / 60, m_acceleMax = 15, Creep = .05f, Ring = Rows * m_movePos;

    private float m_accele = .1f, turned, due;

    /// <summary>How far a skip has yet to roll.</summary>
    private float? rest;

    /// <summary>The skill of row 0; the others follow in turn.</summary>
    private int firstSkill;

    /// <summary>How many skills take turns on the rows: one, two or three.</summary>
    public int SKILL_SLOT_LENGTH { get; set; } = 3;

    /// <summary>The place of the server's skill among them.</summary>
    public int m_stopSkillIndex { get; set; }

    /// <summary>True moves the rows up.</summary>
    public bool m_isDirFlag { get; set; } = true;

    public bool m_isPushStart { get; private set; }
    public bool IsMoving => m_isPushStart || rest is not null;

    /// <summary>The row that is nearest to the centre line.</summary>
    public int m_centerIndex => ((int)MathF.Round(turned / m_movePos) % Rows + Rows) % Rows;

    private int Direction => m_isDirFlag ? 1 : -1;

    /// <summary>Above the centre line.</summary>
    public float GetY(int row) => MathF.IEEERemainder(turned - row * m_movePos, Ring);

    public int GetSkillIndex(int row) => (firstSkill + row) % SKILL_SLOT_LENGTH;

    public void startRoulette() => m_isPushStart = true;

    /// <summary>It stands at once, with the server's skill on the centre line.</summary>
    public void stopRoulette() => (m_isPushStart, rest, firstSkill, turned) = (false, null, 0, m_stopSkillIndex * m_movePos);

    /// <summary>The next row to come creeps onto the centre line. It gets the server's skill now, while nobody can read it.</summary>
    public void skipProduction()
    {
        if (!m_isPushStart) return;
        var next = (int)(m_isDirFlag ? MathF.Ceiling(turned / m_movePos) : MathF.Floor(turned / m_movePos));
        (m_isPushStart, m_accele, rest) = (false, Creep, MathF.Abs(next * m_movePos - turned));
        firstSkill = ((m_stopSkillIndex - next) % Rows + Rows) % SKILL_SLOT_LENGTH;
    }

    public void Advance(float seconds)
    {
        for (due += seconds; due >= Tick; due -= Tick)
        {
            if (m_isPushStart) Spin();
            else if (rest is { } way) Approach(way);
        }
    }

    private void Spin()
    {
        if (m_accele <= m_acceleMax) m_accele += m_accele / 5;
        turned += Direction * (m_accele + 1);
    }

    private void Approach(float way)
    {
        m_accele -= m_accele / 500;
        var step = MathF.Min(m_accele + 1, way);
        turned += Direction * step;
        rest = step < way ? way - step : null;
        if (rest is null) turned = MathF.Round(turned / m_movePos) * m_movePos;
    }
}
