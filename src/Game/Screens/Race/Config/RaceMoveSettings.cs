namespace Velda.Race;

/// <summary>How runners spread their strength over a course. Each draws one of these curves.</summary>
public class RaceMoveSettings : DataAsset
{
    public enum MOVE_TYPE { TYPE_A, TYPE_B, TYPE_C, TYPE_D, TYPE_E, TYPE_F }

    public class MovePoint
    {
        /// <summary>The share of the course up to which the point counts.</summary>
        [SceneField] public float Rate;
        [SceneField] public float Param;
    }

    public class MoveData
    {
        [SceneField] public MOVE_TYPE Type;
        [SceneField] public MovePoint[] Points = [];

        /// <summary>The speed factor at a share of the course.</summary>
        public float GetParam(float rate)
        {
            foreach (var point in Points)
                if (rate <= point.Rate) return point.Param;
            return Points[^1].Param;
        }
    }

    [SceneField] public MoveData[] mMoveData = [];
}
