using System.Numerics;

namespace DvkLibrary;

/// <summary>A curve from the first to the last of its points, drawn towards those between.</summary>
public class BezierCurve
{
    readonly List<Vector3> m_VecList = [];

    public BezierCurve(params IEnumerable<Vector3> vectors) => m_VecList.Set(vectors);

    public Vector3 VectorFrom => m_VecList.FirstOrDefault();

    public Vector3 VectorTo => m_VecList.LastOrDefault();

    /// <summary>The curve's own points: changes count.</summary>
    public List<Vector3> List => m_VecList;

    public Vector3 getPointAtTime(float t) => Get(t);

    public Vector3 Get(float t) => Calculate(m_VecList, t);

    /// <summary>The point at t, from 0 to 1, of the curve through a list of points.</summary>
    public static Vector3 Calculate(IList<Vector3> vecList, float t)
    {
        if (vecList.Count < 2) return vecList.ElementAtOrDefault(0);
        if (vecList.Count == 3) return Calculate(vecList[0], vecList[1], vecList[2], t);

        Span<Vector3> points = vecList.Count <= 32 ? stackalloc Vector3[vecList.Count] : new Vector3[vecList.Count];
        for (var i = 0; i < points.Length; i++) points[i] = vecList[i];
        t = Math.Clamp(t, 0, 1);
        for (var last = points.Length - 1; last > 0; last--)
            for (var i = 0; i < last; i++) points[i] = Vector3.Lerp(points[i], points[i + 1], t);
        return points[0];
    }

    /// <summary>The curve with one control point; it goes on beyond both ends.</summary>
    public static Vector3 Calculate(Vector3 vFrom, Vector3 vCtrl, Vector3 vTo, float t)
    {
        var left = 1 - t;
        return left * left * vFrom + left * 2 * t * vCtrl + t * t * vTo;
    }
}
