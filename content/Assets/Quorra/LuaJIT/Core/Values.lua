-- Vectors, colours and their like. The program makes them with New and reads them with Get; they cross as copies.

local function define(name, fields, defaults)
  local kind = {}
  kind.__index = kind

  function kind.New(...)
    local value = {}
    for i, field in ipairs(fields) do
      value[field] = select(i, ...) or defaults[i] or 0
    end
    return setmetatable(value, kind)
  end

  function kind.Get(value)
    local parts = {}
    for i, field in ipairs(fields) do
      parts[i] = value[field]
    end
    return unpack(parts, 1, #fields)
  end

  function kind.__eq(a, b)
    for _, field in ipairs(fields) do
      if a[field] ~= b[field] then return false end
    end
    return true
  end

  function kind.__tostring(value)
    local parts = {}
    for i, field in ipairs(fields) do
      parts[i] = tostring(value[field])
    end
    return "(" .. table.concat(parts, ", ") .. ")"
  end

  _G[name] = kind
  return kind
end

-- A kind whose values can be added, subtracted and scaled.
local function defineVector(name, fields, defaults)
  local kind = define(name, fields, defaults)

  local function mix(a, b, weight)
    local value = {}
    for _, field in ipairs(fields) do
      value[field] = (a and a[field] or 0) + b[field] * weight
    end
    return setmetatable(value, kind)
  end

  function kind.__add(a, b) return mix(a, b, 1) end
  function kind.__sub(a, b) return mix(a, b, -1) end
  function kind.__unm(a) return mix(nil, a, -1) end
  function kind.__div(a, divisor) return mix(nil, a, 1 / divisor) end
  function kind.__mul(a, b)
    if type(a) == "number" then return mix(nil, b, a) end
    return mix(nil, a, b)
  end
end

defineVector("Vector2", { "x", "y" }, {})
defineVector("Vector3", { "x", "y", "z" }, {})
defineVector("Vector4", { "x", "y", "z", "w" }, {})
defineVector("Color", { "r", "g", "b", "a" }, { [4] = 1 })
define("Quaternion", { "x", "y", "z", "w" }, { [4] = 1 })
define("Ray", { "origin", "direction" }, { Vector3.New(), Vector3.New(0, 0, 1) })
define("Bounds", { "center", "size" }, { Vector3.New(), Vector3.New() })
