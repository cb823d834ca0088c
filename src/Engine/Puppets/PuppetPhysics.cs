/*
 * Makes some parameters of a model trail behind others. Parse builds one damped spring for each
 * entry of a JSON array, and Update runs them in that order, so a spring that follows another's
 * output sees this frame's value only when it comes later. Place, speed and wind clock carry over
 * between calls. The results go into the model's values, so the model's own Update has to come
 * afterwards to show them.
 */
using System.Text.Json.Nodes;

namespace Velda.Engine;

/// <summary>Hair and cloth that come late: each is a weight on a spring, whose holder the pose moves and on which the wind blows.</summary>
public sealed class PuppetPhysics
{
    /// <summary>Short enough for the stiffest spring to stay calm.</summary>
    const float LongestStep = 1 / 120f;

    readonly Spring[] m_springs;

    PuppetPhysics(Spring[] springs) => m_springs = springs;

    public static PuppetPhysics Parse(string json) =>
        new([.. JsonNode.Parse(json)!.AsArray().Select(static spring => new Spring(spring!))]);

    public void Update(PuppetModel model, float seconds)
    {
        foreach (var spring in m_springs) spring.Update(model, seconds);
    }

    sealed class Spring(JsonNode settings)
    {
        readonly string m_output = (string)settings["moves"]!;
        readonly (string Id, float Share)[] m_inputs =
            [.. settings["follows"]!.AsObject().Select(static input => (input.Key, (float)input.Value!))];
        readonly float m_pace = MathF.Tau / (float)settings["period"]!;
        readonly float m_damping = (float)settings["damping"]!;
        readonly float m_wind = (float?)settings["wind"] ?? 0;

        /// <summary>No two models feel the same gust.</summary>
        double m_time = Random.Shared.NextDouble() * 100;
        float m_place, m_speed;
        (int Output, int[] Inputs)? m_bound;

        public void Update(PuppetModel model, float seconds)
        {
            // Indices are looked up once and kept, so an instance has to stay with one model.
            var (output, inputs) = m_bound ??= Bind(model);
            if (output < 0) return;
            var holder = 0f;
            for (var i = 0; i < inputs.Length; i++) holder += inputs[i] < 0 ? 0 : model.Values[inputs[i]] * m_inputs[i].Share;
            m_time += seconds;
            var gust = m_wind * (float)(0.65 * Math.Sin(m_time * 1.3) + 0.35 * Math.Sin(m_time * 2.9));
            // A frame of 1/50 s runs as two steps of 1/120 s and a rest of 1/300 s.
            for (var left = seconds; left > 0; left -= LongestStep)
            {
                var step = Math.Min(left, LongestStep);
                // Speed changes first and moves the place in the same step; the other order would
                // feed energy into the swing. A damping of 1 just prevents overshoot.
                m_speed += ((holder + gust - m_place) * m_pace * m_pace - 2 * m_damping * m_pace * m_speed) * step;
                m_place += m_speed * step;
            }
            // Only the lag is written: with holder 10 and the weight still at 4, the output is -6.
            model.Values[output] = m_place - holder;
        }

        (int, int[]) Bind(PuppetModel model) =>
            (model.FindParameter(m_output), [.. m_inputs.Select(input => model.FindParameter(input.Id))]);
    }
}
