using System.Xml.Linq;

namespace Zanra;

/// <content>What a record consists of.</content>
public sealed partial class Recorder
{
    /// <summary>A demonstration: who stands where at first, and what is pressed when.</summary>
    public sealed class TrainingRecord
    {
        public readonly OrderedDictionary<string, RecordDataList> streams = [];
        public float duration;
        public Vec3 characterStartPosition = new();
        public float characterStartYaw;
        public Vec3 ballPosition = new();

        /// <summary>The stream of a key, which begins with this if there is none.</summary>
        public RecordDataList StreamOf(string key)
        {
            if (!streams.TryGetValue(key, out RecordDataList? stream))
            {
                streams.Add(key, stream = new RecordDataList());
            }

            return stream;
        }

        /// <summary>The record as a file holds it.</summary>
        public XElement ToXml() => new(
            Root,
            new XAttribute("characterStartPosition_X", Text(characterStartPosition.x)),
            new XAttribute("characterStartPosition_Y", Text(characterStartPosition.y)),
            new XAttribute("characterStartPosition_Z", Text(characterStartPosition.z)),
            new XAttribute("characterStartYaw", Text(characterStartYaw)),
            new XAttribute("ballPosition_X", Text(ballPosition.x)),
            new XAttribute("ballPosition_Y", Text(ballPosition.y)),
            new XAttribute("ballPosition_Z", Text(ballPosition.z)),
            new XAttribute("duration", Text(duration)),
            streams.Select(stream => new XElement(
                "streams", new XAttribute("Key", stream.Key), stream.Value.Samples.Select(Write))));
    }

    /// <summary>The stick, or one button, over time.</summary>
    public sealed class RecordDataList
    {
        private readonly List<Data> list = [];
        private int index;
        private Del_v? feedDelegator_v;
        private Del_b? feedDelegator_b;

        public delegate void Del_v(Vec3 value);

        public delegate void Del_b(bool value);

        public IReadOnlyList<Data> Samples => list;

        public void Add(Data data) => list.Add(data);

        public void Subscribe_v(Del_v func) => feedDelegator_v = func;

        public void Subscribe_b(Del_b func) => feedDelegator_b = func;

        /// <summary>Hands over the next sample if it is due: one a frame, so that none is overwritten unseen.</summary>
        public void Play(float time)
        {
            if (index >= list.Count || time < list[index].time)
            {
                return;
            }

            Data due = list[index++];
            if (due.data_type)
            {
                feedDelegator_v?.Invoke(new Vec3(due.data_x, due.data_y, due.data_z));
            }
            else
            {
                feedDelegator_b?.Invoke(due.data_bool);
            }
        }

        /// <summary>Goes back to the beginning, and plays to nobody any more.</summary>
        public void Reset()
        {
            index = 0;
            feedDelegator_v = null;
            feedDelegator_b = null;
        }

        public void SetIndex(int index) => this.index = index;

        /// <summary>One change: a direction if <see cref="data_type"/> is set, else a press or its end.</summary>
        public readonly struct Data(float time, object value, bool type)
        {
            public readonly float time = time;
            public readonly bool data_type = type;
            public readonly float data_x = type ? ((Vec3)value).x : 0;
            public readonly float data_y = type ? ((Vec3)value).y : 0;
            public readonly float data_z = type ? ((Vec3)value).z : 0;
            public readonly bool data_bool = !type && (bool)value;
        }
    }
}
